#include "app/start/SaveRecovery.h"

#include "engine/device/Log.h"
#include "engine/storage/Folder.h"
#include "online/account/AuthenticationService.h"
#include "server/ServerInUse.h"
#include "state/saving/DocumentCheck.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {

bool SaveRecovery::takeUpAccount() {
    auto owner = _server.owner();
    if (!owner && returnToCopy()) owner = _server.owner();
    if (!owner) return false;
    _authentication.SetAuthenticatedUser(owner->id, owner->pin, {});
    note(Mishap::LostKey);
    return true;
}

bool SaveRecovery::giveUpAccount() {
    if (_server.isOwn()) note(Mishap::LostKingdom);
    return _server.isOwn();
}

bool SaveRecovery::mendUnreadableDocument() {
    if (!returnToCopy()) _server.beginAnew();
    return _server.isOwn();
}

bool SaveRecovery::mendMissingDocument() {
    const auto owner = _server.owner();
    return owner && owner->id == _user.UserId && returnToCopy();
}

bool SaveRecovery::mendRecords() {
    if (unreadableRecords(_saves.Document()).isEmpty()) return false;
    if (returnToCopy()) return true;
    putAsideUnreadableRecords();
    return false;
}

void SaveRecovery::putAsideUnreadableRecords() {
    const QStringList keys = unreadableRecords(_saves.Document());
    if (keys.isEmpty()) return;
    LocalData document = _saves.Document();
    for (const QString& key : keys) {
        const QString file = "unreadable-" + key + ".txt";
        _folder.write(file, document.Data.at(key).toUtf8());
        Log::error("The saved record " + key + " is unreadable. It is kept in " + _folder.path(file));
        document.Data.remove(key);
    }
    _saves.Initialize(std::move(document));
    note(Mishap::LostRecords);
}

void SaveRecovery::finish() {
    _server.keepGoodCopy(_user.UserId);
    const ServerDatabase::Repair repair = _server.takeRepair();
    if (repair == ServerDatabase::Repair::ReturnedToCopy) note(Mishap::ReturnedToCopy);
    if (repair == ServerDatabase::Repair::BeganAnew) note(Mishap::LostKingdom);
    // A device that has lost its preferences has another id now, but it is the same device.
    if (hasMishap()) _saves.HasUnhandledDeviceMismatchMessages = false;
}

/// Once: damage that is still there afterwards is in the copy too.
bool SaveRecovery::returnToCopy() {
    if (_hasReturned) return false;
    return _hasReturned = _server.returnToCopy();
}

}
