#pragma once

#include <QDateTime>
#include <QSqlDatabase>
#include <QSqlQuery>
#include <QSqlRecord>
#include <map>
#include <stdexcept>
#include <utility>

namespace Quillmere {

struct DamagedDatabase : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// What the server keeps, in one SQLite file with a checked copy beside it. Belongs to the thread that made it.
class ServerDatabase {
public:
    /// What was done about damage. The damaged file is always kept beside the new one.
    enum class Repair { None, ReturnedToCopy, BeganAnew };

    /// A file that is gone or no database any more is replaced by its copy, or by a new one. Throws when none can be
    /// had.
    explicit ServerDatabase(const QString& folder);
    ~ServerDatabase();

    /// Runs one statement and returns the rows it gives. Throws when the database refuses it.
    QList<QSqlRecord> run(const QString& statement, const QVariantList& values = {});
    /// How many rows the last statement changed.
    int changed() const { return _changed; }

    QVariant setting(const QString& name);
    void setSetting(const QString& name, const QVariant& value);

    /// Replaces the copy by the present state. Throws, and leaves the copy alone, when the database is damaged.
    void keepCopy();
    /// The same in two steps: the state is that of the first, and the copy is only replaced by the second.
    void draftCopy() { writeTo(_draft); }
    void keepDraft();
    /// The database of another folder begins with the present state.
    void copyToFolder(const QString& folder);
    /// Invalid when there is none.
    QDateTime timeOfCopy() const;
    /// False, and nothing changes, when there is no sound copy.
    bool returnToCopy();
    void beginAnew();
    /// Rises with every repair.
    int timesOpened() const { return _timesOpened; }
    /// The last repair, told once.
    Repair takeRepair() { return std::exchange(_repair, Repair::None); }

private:
    void writeTo(const QString& file);
    void open();
    void upgrade(int newest);
    void close();
    void putAside();

    const QString _file, _copy, _draft, _connection;
    QSqlDatabase _database;
    std::map<QString, QSqlQuery> _prepared;
    int _changed = 0;
    int _timesOpened = 0;
    Repair _repair = Repair::None;
};

/// All or nothing: undone unless it is committed.
class Transaction {
public:
    enum Kind { Reading, Writing };

    Transaction(ServerDatabase& database, Kind kind);
    ~Transaction();
    void commit();

private:
    ServerDatabase& _database;
    bool _open = true;
};

}
