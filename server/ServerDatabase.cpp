#include "server/ServerDatabase.h"

#include <QDir>
#include <QFile>
#include <QSqlError>
#include <QUuid>
#include <stdexcept>

namespace Quillmere {

namespace {

/// How the database came to be, a statement a step. New steps go to the end; old ones never change.
constexpr const char* steps[] = {
    "CREATE TABLE settings (name TEXT PRIMARY KEY, value)",
    "CREATE TABLE accounts (id TEXT PRIMARY KEY, userName TEXT DEFAULT '', profileImageURL TEXT DEFAULT '', "
    "level INTEGER DEFAULT 0, firstName TEXT DEFAULT '', lastName TEXT DEFAULT '', email TEXT DEFAULT '', "
    "gender TEXT DEFAULT '', locale TEXT DEFAULT '', socialContext TEXT DEFAULT '', "
    "socialProfileId TEXT DEFAULT '', profileLink TEXT DEFAULT '', lastLogin TEXT DEFAULT '')",
    "CREATE TABLE saves (id INTEGER PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE, "
    "key TEXT NOT NULL, value BLOB NOT NULL, UNIQUE (account, key))",
};

struct DatabaseError : std::runtime_error {
    explicit DatabaseError(const QSqlError& error)
        : std::runtime_error("Server database: " + error.text().toStdString()), code(error.nativeErrorCode()) {}

    bool broken() const { return code == "11" || code == "26"; }

    const QString code;
};

void createForOwnerOnly(const QString& path) {
    QFile file(path);
    if (!file.exists()) file.open(QIODevice::NewOnly | QIODevice::WriteOnly, QFile::ReadOwner | QFile::WriteOwner);
}

}

ServerDatabase::ServerDatabase(const QString& folder) : _connection(QUuid::createUuid().toString()) {
    QDir().mkpath(folder);
    const QString file = folder + "/server.db";
    try {
        open(file);
    } catch (const DatabaseError& error) {
        close();
        if (!error.broken()) throw;
        const QString aside = file + ".broken-" + QUuid::createUuid().toString(QUuid::Id128);
        qWarning("%s. It is kept as %s, and a new one begins.", error.what(), qUtf8Printable(aside));
        for (const QString part : {"", "-wal", "-shm"})
            QFile::rename(file + part, aside + part);
        open(file);
    }
}

ServerDatabase::~ServerDatabase() { close(); }

void ServerDatabase::open(const QString& file) {
    createForOwnerOnly(file);
    _database = QSqlDatabase::addDatabase("QSQLITE", _connection);
    _database.setDatabaseName(file);
    if (!_database.open()) throw DatabaseError(_database.lastError());
    run("PRAGMA synchronous = NORMAL");
    run("PRAGMA journal_mode = WAL");
    run("PRAGMA foreign_keys = ON");

    constexpr int newest = std::size(steps);
    if (run("PRAGMA user_version").first().value(0).toInt() >= newest) return;
    Transaction transaction(*this, Transaction::Writing);
    for (int step = run("PRAGMA user_version").first().value(0).toInt(); step < newest; ++step)
        run(steps[step]);
    run("PRAGMA user_version = " + QString::number(newest));
    transaction.commit();
}

void ServerDatabase::close() {
    _prepared.clear();
    _database = {};
    QSqlDatabase::removeDatabase(_connection);
}

QList<QSqlRecord> ServerDatabase::run(const QString& statement, const QVariantList& values) {
    auto [found, isNew] = _prepared.try_emplace(statement, _database);
    QSqlQuery& query = found->second;
    if (isNew) {
        query.setForwardOnly(true);
        if (!query.prepare(statement)) {
            const DatabaseError error(query.lastError());
            _prepared.erase(found);
            throw error;
        }
    }
    for (qsizetype i = 0; i < values.size(); ++i)
        query.bindValue(int(i), values[i]);
    if (!query.exec()) throw DatabaseError(query.lastError());
    _changed = query.numRowsAffected();
    QList<QSqlRecord> rows;
    while (query.next())
        rows.append(query.record());
    // An open statement would hold on to the state of the database that it saw.
    query.finish();
    return rows;
}

Transaction::Transaction(ServerDatabase& database, Kind kind) : _database(database) {
    _database.run(kind == Writing ? "BEGIN IMMEDIATE" : "BEGIN");
}

Transaction::~Transaction() {
    if (!_open) return;
    try {
        _database.run("ROLLBACK");
    } catch (const std::exception& error) {
        qWarning("%s", error.what());
    }
}

void Transaction::commit() {
    _database.run("COMMIT");
    _open = false;
}

}
