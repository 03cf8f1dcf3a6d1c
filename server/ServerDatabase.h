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

struct FullDisk : std::runtime_error {
    FullDisk() : std::runtime_error("The server's disk is full.") {}
};

/// The server's data in an SQLite file, with a checked backup copy beside it. It may be used only on the thread that
/// created it.
class ServerDatabase {
public:
    /// The last repair of a damaged database. The damaged file is always kept beside the new one.
    enum class Repair { None, ReturnedToCopy, BeganAnew };

    /// Opens the database in this folder. A missing or damaged file is replaced by its copy, or else by a new database.
    /// Throws when that fails.
    explicit ServerDatabase(const QString& folder);
    ~ServerDatabase();

    /// Runs one statement and returns the rows it gives. Throws when the database refuses it.
    QList<QSqlRecord> run(const QString& statement, const QVariantList& values = {});
    /// The number of rows that the last statement changed.
    int changed() const { return _changed; }

    QVariant setting(const QString& name);
    void setSetting(const QString& name, const QVariant& value);

    /// Replaces the copy by the present state. Throws, and leaves the copy alone, when the database is damaged.
    void keepCopy();
    /// keepCopy() in two steps: the first writes the current state to a draft, the second replaces the copy by it.
    void draftCopy() { writeTo(_draft); }
    void keepDraft();
    /// Copies the current state as a new database into another folder.
    void copyToFolder(const QString& folder);
    /// The time at which the backup copy was made. Invalid when there is none.
    QDateTime timeOfCopy() const;
    /// Replaces the database by its backup copy. Returns false, and changes nothing, when there is no valid copy.
    bool returnToCopy();
    void beginAnew();
    /// How often the database was opened, which grows with every repair.
    int timesOpened() const { return _timesOpened; }
    /// Returns the last repair, and resets it to None.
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

/// A transaction, which is rolled back unless it is committed.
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
