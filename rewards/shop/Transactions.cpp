#include "rewards/shop/Transactions.h"

#include "engine/data/GeneralForm.h"
#include "engine/events/Guard.h"
#include "engine/storage/Folder.h"
#include "state/features/GrantedTransactionsData.h"
#include "state/saving/DataSaveHandler.h"

#include <QUuid>

namespace Quillmere {

bool Transactions::settle(const QString& id, const Step& grant, Step confirm) {
    constexpr int idsKept = 500;
    QStringList& ids = _granted.Data().Ids;
    const bool isNew = !ids.contains(id);
    if (isNew) {
        grant();
        ids << id;
        if (ids.size() > idsKept) ids.removeFirst();
    }
    _routines.start(confirmWhenSaved(std::move(confirm)));
    return isNew;
}

Routine Transactions::confirmWhenSaved(Step confirm) {
    // A real store pauses the game, which then saves nothing until it has checked for a newer save.
    constexpr double secondsBetweenTries = 5;
    for (;;) {
        const bool saved = co_await _saver.SilentSave();
        if (saved) break;
        co_await realSeconds(secondsBetweenTries);
    }
    confirm();
}

OpenTransactions::OpenTransactions(const DataFolder& folder, QString file) : _folder(folder), _file(std::move(file)) {
    if (folder.has(_file)) guarded([&] { _open = fromJson<OrderedMap<QString, QString>>(folder.read(_file)); });
}

QString OpenTransactions::open(const QString& subject) {
    const QString id = QUuid::createUuid().toString(QUuid::WithoutBraces);
    auto more = _open;
    more.set(id, subject);
    _folder.write(_file, toJson(more), DataFolder::Readers::Nobody);
    _open = std::move(more);
    return id;
}

void OpenTransactions::close(const QString& id) {
    _open.remove(id);
    // If this fails, the transaction is repeated at the next start, but grants nothing again.
    guarded([&] { _folder.write(_file, toJson(_open), DataFolder::Readers::Nobody); });
}

}
