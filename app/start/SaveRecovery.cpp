#include "app/start/SaveRecovery.h"

#include "engine/device/Log.h"
#include "engine/events/Guard.h"
#include "engine/storage/Folder.h"
#include "online/account/AuthenticationService.h"
#include "server/ServerInUse.h"
#include "state/saving/DocumentCheck.h"
#include "state/saving/RemoteSaveLoadService.h"

namespace Quillmere {

namespace {

/// The file with the number of consecutive starts that have failed while the game opened.
const QString FailedStartsFile = "failed-starts.txt";

}

/// If the game is closed normally while it opens, that does not count as a failed start.
SaveRecovery::~SaveRecovery() {
    if (_isOpening) setFailedStarts(0);
}

void SaveRecovery::mendWhatStartsFailOf() {
    if (failedStarts() >= 2 && returnToCopy()) setFailedStarts(0);
}

int SaveRecovery::failedStarts() const {
    return _folder.has(FailedStartsFile) ? _folder.read(FailedStartsFile).toInt() : 0;
}

void SaveRecovery::setFailedStarts(int count) const {
    guarded(
        [&] { count ? _folder.write(FailedStartsFile, QByteArray::number(count)) : _folder.remove(FailedStartsFile); });
}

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

void SaveRecovery::beginOpening() {
    _server.draftGoodCopy(_user.UserId);
    const ServerDatabase::Repair repair = _server.takeRepair();
    if (repair == ServerDatabase::Repair::ReturnedToCopy) note(Mishap::ReturnedToCopy);
    if (repair == ServerDatabase::Repair::BeganAnew) note(Mishap::LostKingdom);
    // After losing its preferences the device has a new id, so a reported mismatch of devices is wrong.
    if (hasMishap()) _saves.HasUnhandledDeviceMismatchMessages = false;
    _isOpening = _server.isOwn();
    if (_isOpening) setFailedStarts(failedStarts() + 1);
}

void SaveRecovery::finishOpening() {
    _server.keepGoodCopy();
    _isOpening = false;
    setFailedStarts(0);
}

/// Restores the backup copy, but only once: if the damage remains, the copy is damaged too.
bool SaveRecovery::returnToCopy() {
    if (_hasReturned) return false;
    return _hasReturned = _server.returnToCopy();
}

}
