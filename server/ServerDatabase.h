#pragma once

#include <QSqlDatabase>
#include <QSqlQuery>
#include <QSqlRecord>
#include <map>

namespace Quillmere {

/// What the server keeps, in one SQLite file. Belongs to the thread that made it.
class ServerDatabase {
public:
    /// A file that is no database any more is put aside, and a new one begun. Throws when none can be had.
    explicit ServerDatabase(const QString& folder);
    ~ServerDatabase();

    /// Runs one statement and returns the rows it gives. Throws when the database refuses it.
    QList<QSqlRecord> run(const QString& statement, const QVariantList& values = {});
    /// How many rows the last statement changed.
    int changed() const { return _changed; }

private:
    friend class Transaction;

    void open(const QString& file);
    void close();

    const QString _connection;
    QSqlDatabase _database;
    std::map<QString, QSqlQuery> _prepared;
    int _changed = 0;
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
