#pragma once

#include "engine/data/OrderedMap.h"
#include "engine/routines/Routine.h"

#include <QStringList>

namespace Quillmere {

class DataFolder;
class DataSaveHandler;
class GrantedTransactionsRepository;

/// Grants the transactions of a store or a server exactly once, even if the game ends at any moment.
///
/// The id of a transaction is saved together with what it gave, and its issuer offers it again until it is confirmed.
class Transactions {
public:
    using Step = std::function<void()>;

    Transactions(GrantedTransactionsRepository& granted, DataSaveHandler& saver, Routines& routines)
        : _granted(granted), _saver(saver), _routines(routines) {}

    /// Runs `grant` unless the game holds this transaction already, and `confirm` once a save has arrived.
    /// Returns whether it granted. When `grant` throws, the transaction stays open.
    bool settle(const QString& id, const Step& grant, Step confirm);

private:
    Routine confirmWhenSaved(Step confirm);

    GrantedTransactionsRepository& _granted;
    DataSaveHandler& _saver;
    RoutineOwner _routines;
};

/// The unconfirmed transactions, stored in a file of their own: the subject of each by its id.
class OpenTransactions {
public:
    OpenTransactions(const DataFolder& folder, QString file);

    const OrderedMap<QString, QString>& all() const { return _open; }
    /// Returns the new id once it is on the disk. Throws when it cannot be written.
    QString open(const QString& subject);
    void close(const QString& id);

private:
    const DataFolder& _folder;
    const QString _file;
    OrderedMap<QString, QString> _open;
};

}
