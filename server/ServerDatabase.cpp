/*
 * Keeps the server's data in an SQLite file and repairs it from a backup copy. All statements go
 * through run(), which prepares each text once and turns errors into exceptions; the type of the
 * exception decides what happens next. Damage found while opening makes the constructor return to
 * the copy or, without a sound one, begin anew, and the damaged file is put aside. Copies are
 * written to a draft first and then renamed into place, so a failure halfway leaves the previous
 * file.
 */
#include "server/ServerDatabase.h"

#include <QDir>
#include <QFile>
#include <QScopeGuard>
#include <QSqlError>
#include <QUuid>
#include <filesystem>
#include <unistd.h>

namespace Quillmere {

namespace {

/// The steps that create and upgrade the database, one statement each. New steps go to the end; old ones never change.
constexpr const char* steps[] = {
    "CREATE TABLE settings (name TEXT PRIMARY KEY, value)",
    "CREATE TABLE accounts (id TEXT PRIMARY KEY, userName TEXT DEFAULT '', profileImageURL TEXT DEFAULT '', "
    "level INTEGER DEFAULT 0, firstName TEXT DEFAULT '', lastName TEXT DEFAULT '', email TEXT DEFAULT '', "
    "gender TEXT DEFAULT '', locale TEXT DEFAULT '', socialContext TEXT DEFAULT '', "
    "socialProfileId TEXT DEFAULT '', profileLink TEXT DEFAULT '', lastLogin TEXT DEFAULT '')",
    "CREATE TABLE saves (id INTEGER PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE, "
    "key TEXT NOT NULL, value BLOB NOT NULL, UNIQUE (account, key))",
    "CREATE TABLE operators (account TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE)",
    "INSERT INTO settings (name, value) SELECT 'owner', accounts.id FROM accounts JOIN saves ON account = accounts.id "
    "ORDER BY lastLogin DESC LIMIT 1",
    "CREATE TABLE chatMessages (id INTEGER PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE, "
    "userName TEXT, imageURL TEXT, room TEXT NOT NULL, message TEXT NOT NULL, timestamp REAL NOT NULL)",
    "CREATE INDEX chatHistory ON chatMessages (room, timestamp)",
    "CREATE TABLE chatConfigs (config BLOB PRIMARY KEY)",
    "CREATE TABLE coupons (code TEXT PRIMARY KEY, claim TEXT NOT NULL)",
    "CREATE TABLE seasons (id INTEGER PRIMARY KEY, begins INTEGER NOT NULL, ends INTEGER NOT NULL, "
    "reward TEXT NOT NULL)",
    "CREATE TABLE scores (reached INTEGER PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE, "
    "season INTEGER NOT NULL, score INTEGER NOT NULL, UNIQUE (account, season))",
    "CREATE INDEX ranking ON scores (season, score DESC)",
    "CREATE TABLE donations (account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE, key TEXT NOT NULL, "
    "at INTEGER NOT NULL, PRIMARY KEY (account, key))",
    "CREATE TABLE socialLinks (network TEXT NOT NULL, socialId TEXT NOT NULL, "
    "account TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE, UNIQUE (network, socialId), UNIQUE (network, "
    "account))",
    "CREATE TABLE configurations (version TEXT PRIMARY KEY, document BLOB NOT NULL, replaces TEXT)",
    "CREATE TABLE bans (id INTEGER PRIMARY KEY, userId TEXT NOT NULL, banTime INTEGER NOT NULL, socialContext TEXT, "
    "socialProfileId TEXT, email TEXT)",
    "CREATE TABLE contestants (account TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE, "
    "gameData TEXT DEFAULT '', score INTEGER DEFAULT 0)",
    "CREATE TABLE matches (id INTEGER PRIMARY KEY, challenger TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE, "
    "opponent TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE, winner TEXT, timeStart INTEGER, timeEnd INTEGER)",
    "ALTER TABLE seasons ADD COLUMN isPlanned INTEGER NOT NULL DEFAULT 0",
    // `sitting` is NULL until a game has loaded the save, and empty after a game that names no sitting has loaded it.
    "ALTER TABLE saves ADD COLUMN sitting TEXT",
    // Only the newest messages are kept, for no player scrolls back further in the chat.
    "CREATE TRIGGER chatForgets AFTER INSERT ON chatMessages "
    "BEGIN DELETE FROM chatMessages WHERE id <= new.id - 10000; END",
    // The sitting that has saved last, which is not always the owner, `sitting`.
    "ALTER TABLE saves ADD COLUMN savedBy TEXT",
};

// The smallest page of SQLite has 512 bytes, so a shorter file can't hold a table.
constexpr qint64 smallestDatabase = 512;

// The type of the exception matters: DamagedDatabase makes the constructor replace the file. A
// full disk must therefore be told apart from damage, or a healthy database would be put aside.
[[noreturn]] void fail(const QSqlError& error) {
    const std::string text = "Server database: " + error.text().toStdString();
    const QString corrupt = "11", full = "13", noDatabase = "26";
    if (error.nativeErrorCode() == full) {
        qWarning("%s", text.c_str());
        throw FullDisk();
    }
    if (error.nativeErrorCode() == corrupt || error.nativeErrorCode() == noDatabase) throw DamagedDatabase(text);
    throw std::runtime_error(text);
}

QString fileIn(const QString& folder) { return folder + "/server.db"; }

void createForOwnerOnly(const QString& path) {
    QFile file(path);
    // SQLite takes an empty file for a new database, so creating it here first settles who may
    // read it. NewOnly never truncates a file that has appeared in the meantime.
    if (!file.exists()) file.open(QIODevice::NewOnly | QIODevice::WriteOnly, QFile::ReadOwner | QFile::WriteOwner);
}

/// Replaces a file so that a power cut leaves either the old one or the complete new one.
void replaceDurably(const QString& file, const QString& draft) {
    QFile written(draft);
    // Without this the new name could reach the disk before the content, and a power cut would
    // leave an incomplete file under it.
    if (!written.open(QIODevice::ReadOnly) || ::fsync(written.handle()) != 0)
        throw std::runtime_error("Server database: cannot write " + draft.toStdString());
    // This replaces an existing file in one step, whereas QFile::rename() refuses to. Both paths
    // must be on the same file system, so drafts lie beside their targets.
    std::filesystem::rename(written.filesystemFileName(), QFile(file).filesystemFileName());
}

bool isSound(const QString& file) {
    // Opening a missing file would create it, so a file that is missing or empty is turned down
    // before.
    if (!QFile(file).size()) return false;
    const QString connection = QUuid::createUuid().toString();
    // Declared before the database and its queries, so that it runs after they are destroyed. A
    // connection must not be removed while they still use it.
    const auto tidy = qScopeGuard([&] { QSqlDatabase::removeDatabase(connection); });
    QSqlDatabase database = QSqlDatabase::addDatabase("QSQLITE", connection);
    database.setDatabaseName(file);
    if (!database.open()) return false;
    // For SQLite, a file that is truncated to almost nothing is a valid database without tables, so a table is queried
    // too.
    QSqlQuery check("PRAGMA quick_check(1)", database), content("SELECT 1 FROM settings", database);
    return check.next() && check.value(0) == "ok" && content.next();
}

}

ServerDatabase::ServerDatabase(const QString& folder)
    : _file(fileIn(folder)),
      _copy(folder + "/server-copy.db"),
      _draft(_copy + ".new"),
      _connection(QUuid::createUuid().toString()) {
    QDir().mkpath(folder);
    try {
        // A missing file has the size 0. If there is a copy, data has been lost, and open() would
        // quietly create an empty database in its place. Without a copy this is simply the first
        // start.
        if (QFile::exists(_copy) && QFile(_file).size() < smallestDatabase)
            throw DamagedDatabase("Server database: it is gone");
        open();
    } catch (const DamagedDatabase& damage) {
        close();
        qWarning("%s", damage.what());
        if (!returnToCopy()) beginAnew();
    } catch (...) {
        // The destructor doesn't run when the constructor throws, so the connection is removed
        // here.
        close();
        throw;
    }
}

ServerDatabase::~ServerDatabase() { close(); }

void ServerDatabase::keepCopy() {
    draftCopy();
    keepDraft();
}

void ServerDatabase::keepDraft() {
    // The rename uses up the draft, so a second call without a new draft changes nothing.
    if (QFile::exists(_draft)) replaceDurably(_copy, _draft);
}

void ServerDatabase::copyToFolder(const QString& folder) {
    QDir().mkpath(folder);
    // The draft lies in the target folder, and server.db appears there only once it is complete.
    const QString draft = fileIn(folder) + ".new";
    writeTo(draft);
    replaceDurably(fileIn(folder), draft);
}

void ServerDatabase::writeTo(const QString& file) {
    // An old draft must go first: VACUUM INTO refuses a file with content, and after a failure
    // keepDraft() would take the old draft for the new one.
    QFile::remove(file);
    if (run("PRAGMA quick_check(1)").value(0).value(0) != "ok") throw DamagedDatabase("Server database: it is damaged");
    auto tidy = qScopeGuard([&] { QFile::remove(file); });
    createForOwnerOnly(file);
    // This writes a compact database from one consistent state. SQLite refuses it inside a
    // transaction, so no Transaction may be open here. If it fails, for example on a full disk,
    // `tidy` removes the partial file.
    run("VACUUM INTO ?", {file});
    tidy.dismiss();
}

// Renaming keeps the time of a file, so this is when the draft was written, not when it became the
// copy.
QDateTime ServerDatabase::timeOfCopy() const { return QFileInfo(_copy).lastModified(); }

bool ServerDatabase::returnToCopy() {
    if (!isSound(_copy)) return false;
    // The copy is restored to a draft first, so that a full disk leaves everything as it was.
    const QString draft = _file + ".new";
    // QFile::copy() doesn't overwrite, so a draft left by an earlier failure would block the
    // repair.
    QFile::remove(draft);
    if (!QFile::copy(_copy, draft)) throw std::runtime_error("Server database: its copy cannot be put back");
    putAside();
    replaceDurably(_file, draft);
    // This also runs the upgrade steps that are newer than the copy.
    open();
    // Open games have newer progress than the copy, so saves of any sitting are accepted until the next load.
    run("UPDATE saves SET sitting = NULL");
    _repair = Repair::ReturnedToCopy;
    return true;
}

void ServerDatabase::beginAnew() {
    putAside();
    open();
    _repair = Repair::BeganAnew;
}

void ServerDatabase::putAside() {
    // The connection has to be closed before its files are renamed.
    close();
    const QString aside = _file + ".broken-" + QUuid::createUuid().toString(QUuid::Id128);
    qWarning("The damaged database is kept as %s.", qUtf8Printable(aside));
    // The -wal file can hold committed changes that the main file lacks, so it stays with it. Left
    // behind, it would lie beside a database that it doesn't belong to. These two files are often
    // absent, and then their rename does nothing.
    for (const QString part : {"", "-wal", "-shm"})
        QFile::rename(_file + part, aside + part);
}

void ServerDatabase::open() {
    ++_timesOpened;
    createForOwnerOnly(_file);
    _database = QSqlDatabase::addDatabase("QSQLITE", _connection);
    _database.setDatabaseName(_file);
    if (!_database.open()) fail(_database.lastError());
    run("PRAGMA synchronous = NORMAL");
    run("PRAGMA journal_mode = WAL");
    // SQLite has this off for each new connection, and without it ON DELETE CASCADE has no effect.
    // It can't be changed inside a transaction, so it comes before the upgrade.
    run("PRAGMA foreign_keys = ON");

    constexpr int newest = std::size(steps);
    // user_version counts the steps that the file has been through and is 0 in a new file.
    if (run("PRAGMA user_version").first().value(0).toInt() < newest) upgrade(newest);
    // From here on every answered request must survive a power cut. Earlier, full synchronisation would only delay the
    // start.
    run("PRAGMA synchronous = FULL");
}

void ServerDatabase::upgrade(int newest) {
    Transaction transaction(*this, Transaction::Writing);
    // The version is read again under the write lock, for another process may have upgraded the
    // file since open() looked. With version 20 and 22 steps, steps[20] and steps[21] run and 22
    // is stored. All of it is one transaction, so a failing step undoes the earlier ones too.
    for (int step = run("PRAGMA user_version").first().value(0).toInt(); step < newest; ++step)
        run(steps[step]);
    run("PRAGMA user_version = " + QString::number(newest));
    transaction.commit();
}

void ServerDatabase::close() {
    // The order matters: the queries use the connection, and `_database` holds it, so both must
    // let go before it is removed. Closing twice does no harm.
    _prepared.clear();
    _database = {};
    QSqlDatabase::removeDatabase(_connection);
}

QList<QSqlRecord> ServerDatabase::run(const QString& statement, const QVariantList& values) {
    // The text of the statement is the key, and prepared statements stay until close(). Changing
    // values therefore belong in `values`, or each of them would add another entry.
    auto [found, isNew] = _prepared.try_emplace(statement, _database);
    QSqlQuery& query = found->second;
    if (isNew) {
        query.setForwardOnly(true);
        if (!query.prepare(statement)) {
            // The error is copied first, because erasing the entry destroys the query that holds
            // it. A failed statement must not stay, or the next call would take it for prepared.
            const QSqlError error = query.lastError();
            _prepared.erase(found);
            fail(error);
        }
    }
    // A reused query still has its earlier values, so there must be one value for each
    // placeholder.
    for (qsizetype i = 0; i < values.size(); ++i)
        query.bindValue(int(i), values[i]);
    // An unfinished statement would keep its snapshot of the database open.
    const auto finish = qScopeGuard([&] { query.finish(); });
    if (!query.exec()) fail(query.lastError());
    // Each call overwrites this, so changed() has to be read before the next statement.
    _changed = query.numRowsAffected();
    QList<QSqlRecord> rows;
    while (query.next())
        rows.append(query.record());
    // next() returns false at the end and also on an error. Without this check, a read that breaks
    // off would pass for a complete result.
    if (query.lastError().isValid()) fail(query.lastError());
    return rows;
}

QVariant ServerDatabase::setting(const QString& name) {
    const auto rows = run("SELECT value FROM settings WHERE name = ?", {name});
    // A setting that is missing and one that is stored as NULL both give a null value.
    return rows.isEmpty() ? QVariant() : rows.first().value(0);
}

void ServerDatabase::setSetting(const QString& name, const QVariant& value) {
    run("INSERT OR REPLACE INTO settings (name, value) VALUES (?, ?)", {name, value});
}

Transaction::Transaction(ServerDatabase& database, Kind kind) : _database(database) {
    // IMMEDIATE takes the write lock at once, so what is read inside can't be changed by another
    // writer before it is written back. SQLite doesn't nest transactions, so only one may be open
    // at a time.
    _database.run(kind == Writing ? "BEGIN IMMEDIATE" : "BEGIN");
}

Transaction::~Transaction() {
    if (!_open) return;
    try {
        // A destructor must not throw, so a failed rollback is only logged.
        _database.run("ROLLBACK");
    } catch (const std::exception& error) {
        qWarning("%s", error.what());
    }
}

void Transaction::commit() {
    _database.run("COMMIT");
    // This is reached only after COMMIT has succeeded. If it throws, the destructor still rolls
    // back.
    _open = false;
}

}
