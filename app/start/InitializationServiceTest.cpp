/*
 * Plays whole starts of the game and checks the status they reach, the trouble they tell and the
 * progress they find. A test prepares a data folder, names a server in its preferences or leaves
 * the game to its own, and drives a Program frame by frame through start() or runUntil(). Opening
 * another Program on the same folder stands for the next run, so whatever the second one knows
 * comes from the folder or from a server. Servers are taken away, filled, scripted or damaged
 * between the runs to provoke each kind of failure.
 */
#include "app/start/InitializationService.h"

#include "app/GameProcess.h"
#include "app/GameRun.h"
#include "app/start/SaveRecovery.h"
#include "app/testing/HastyEdition.h"
#include "app/testing/Program.h"
#include "core/configuration/Config.h"
#include "core/restart/RestartService.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/ResultOf.h"
#include "engine/testing/TemporaryFolder.h"
#include "online/account/AuthenticationService.h"
#include "online/backend/JWTUtil.h"
#include "online/backend/SaveGameService.h"
#include "online/testing/ScriptedServer.h"
#include "server/Endpoint.h"
#include "server/ServerInUse.h"
#include "server/testing/Outage.h"
#include "state/ConfigService.h"
#include "state/saving/RemoteSaveLoadService.h"

#include <QDir>
#include <QElapsedTimer>
#include <QTcpServer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

// The program is declared after the folders and is therefore destroyed before them, so it never
// outlives the files it works on.
struct InitializationServiceTest : testing::Test {
    // Ends the running program before the next one begins, since both use the same data folder.
    // The new one has run no frame yet; start() or frame() must follow.
    void open() {
        program.reset();
        program.emplace(folder);
    }

    // Closes the program first, so that the preferences are written while nobody else uses them.
    // The address counts from the next open(). Port 0 clears it, which leads back to the game's
    // own server.
    void nameServer(quint16 port) {
        program.reset();
        Preferences preferences(folder);
        preferences.write("server", port ? QStringLiteral("http://127.0.0.1:%1").arg(port) : QString());
        preferences.save();
    }
    /// Runs the game once, and returns the progress with which it starts.
    int sitting(std::optional<int> progress = {}) {
        // The result is read before the new progress is played, so sitting(8) returns what earlier
        // runs have left, not 8. A start that stops at any status gives -1. The program stays
        // open, and the caller can still ask its services.
        open();
        if (program->start() != StartStatus::Undefined) return -1;
        const int found = program->progress();
        if (progress) program->play(*progress);
        return found;
    }

    // Needs the start's component. It is gone once the game has gone on, so ask only while a start
    // is waiting or has failed.
    QString trouble() { return program->component()->property("serverTrouble").toString(); }

    // The first folder belongs to the player, the second to servers of somebody else. Keeping them
    // apart lets a test clear or damage one without touching the other.
    TemporaryFolder folder, elsewhere;
    std::optional<Program> program;
};

// The result of start() when the game has got through; every other status is one at which the
// start has stopped.
constexpr auto started = StartStatus::Undefined;

TEST_F(InitializationServiceTest, theGameGoesOnWhereItWasLeft) {
    open();
    ASSERT_EQ(program->start(), started);
    program->play(1);
    const QString player = program->get<BackendUser>().UserId;

    // The new program has only the folder to go by. The same user id shows that the account was
    // found again and not replaced by a new one.
    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->get<BackendUser>().UserId.get(), player);
    EXPECT_EQ(program->progress(), 1);
    program->play(2);

    // This time the Program object stays and the game restarts inside it. Progress 2 must come
    // back, not the 1 with which this run began.
    program->get<RestartService>().RestartApp();
    program->frame();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 2);
}

TEST_F(InitializationServiceTest, anAccountWhoseFirstSaveNeverArrivedBeginsLikeANewOne) {
    open();
    ASSERT_EQ(program->start(), started);
    const QString player = program->get<BackendUser>().UserId;
    // Leaves the account on the server without its document, as if the program had ended between
    // creating the account and the first upload.
    resultOf(startTask(program->get<AsyncProcessor>(), program->get<SaveGameService>().DeleteGame("LocalData")));

    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->get<BackendUser>().UserId.get(), player);
    program->play(1);
}

TEST_F(InitializationServiceTest, anExpiredTokenIsRenewedUnnoticed) {
    open();
    ASSERT_EQ(program->start(), started);
    program->play(1);
    // The text has the three parts of a JWT but is not a valid one. The id and the pin are
    // untouched, so the start can log in again; progress 1 shows that it is still the same
    // account.
    program->get<JWTUtil>().SaveUserToken("an.old.one");
    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 1);
}

TEST_F(InitializationServiceTest, whoIsRefusedMayBeginAnewAndHurtsNobodysGame) {
    // The server has to be somebody else's. On the game's own one, SaveRecovery could take up the
    // account from the database and the player would never be asked.
    const GameServer server({.folder = elsewhere.path("server")});
    nameServer(server.port());
    open();
    ASSERT_EQ(program->start(), started);
    program->play(1);
    const QString player = program->get<BackendUser>().UserId, pin = *program->get<BackendUser>().CurrentPin.get();
    // Keeps the id but stores a wrong pin, so the server knows the account and refuses the login.
    program->get<AuthenticationService>().SetAuthenticatedUser(player, "1", {});

    open();
    ASSERT_EQ(program->start(), StartStatus::WrongCredentials);
    program->component()->createNewAccount();
    // The new account takes effect through a restart, so frames must run until one is counted
    // before start() is called again.
    while (!program->restarts)
        program->frame();
    ASSERT_EQ(program->start(), started);
    EXPECT_NE(program->get<BackendUser>().UserId.get(), player);
    EXPECT_EQ(program->progress(), 0);

    // Puts the right pin back to show that the refused account still exists with its progress of
    // 1, although another one was created meanwhile.
    program->get<AuthenticationService>().SetAuthenticatedUser(player, pin, {});
    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 1);
}

TEST_F(InitializationServiceTest, aServerThatIsAwayCanComeBack) {
    std::optional<GameServer> server(std::in_place, GameServer::Settings{.folder = elsewhere.path("server")});
    // Read before the outage, while the optional still holds a server. The preferences name this
    // port, so the server must come back on the same one to be found.
    const quint16 port = server->port();
    const Outage outage(server);
    nameServer(port);
    open();
    ASSERT_EQ(program->start(), StartStatus::TryAgain);
    server.emplace(GameServer::Settings{.folder = elsewhere.path("server")});
    ASSERT_EQ(server->port(), port);
    program->component()->tryAgain();
    EXPECT_EQ(program->start(), started);
}

TEST_F(InitializationServiceTest, aServerThatIsAwayIsAskedAgainAndTheOwnKingdomIsNear) {
    // Gives the game's own kingdom a progress of 7 before another server is named, so that it can
    // be recognised at the end.
    EXPECT_EQ(sitting(7), 0);
    std::optional<GameServer> server(std::in_place, GameServer::Settings{.folder = elsewhere.path("server")});
    const quint16 port = server->port();
    const Outage outage(server);
    nameServer(port);
    open();
    ASSERT_EQ(program->start(), StartStatus::TryAgain);
    EXPECT_EQ(program->component()->property("sharedServer"), QStringLiteral("http://127.0.0.1:%1").arg(port));
    EXPECT_EQ(trouble(), "silent");
    // Waits until the next attempt has begun by itself. The trouble must outlast that moment, for
    // it is cleared by success and not by a new try.
    program->runUntil([&] { return program->status() != StartStatus::TryAgain; });
    EXPECT_EQ(trouble(), "silent") << "the way to the own kingdom stays open";
    server.emplace(GameServer::Settings{.folder = elsewhere.path("server")});
    // The component disappears when the start succeeds, so its absence is the sign that the game
    // has gone on.
    EXPECT_TRUE(program->runUntil([&] { return !program->component(); })) << "without another word of the player";
    server.reset();

    open();
    ASSERT_EQ(program->start(), StartStatus::TryAgain);
    program->component()->playOwnKingdom();
    // The change to the own server also goes through a restart. The preferences still name the
    // other server, which is why the sitting below ends with -1.
    ASSERT_TRUE(program->runUntil([&] { return program->restarts > 0; }));
    EXPECT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 7);
    EXPECT_EQ(sitting(), -1) << "the next start asks the other server again";
}

TEST_F(InitializationServiceTest, aComputerThatWakesByItselfDoesNotGoOnForThePlayer) {
    std::optional<GameServer> server(std::in_place, GameServer::Settings{.folder = elsewhere.path("server")});
    nameServer(server->port());
    const Outage outage(server);
    HastyEdition edition;
    program.emplace(folder, edition);
    ASSERT_EQ(program->start(), StartStatus::TryAgain);
    // Lets an hour pass at once, which the start takes for a sleep of the computer.
    edition.skip(std::chrono::hours(1));
    server.emplace(GameServer::Settings{.folder = elsewhere.path("server")});
    // The trouble goes as soon as the server answers again, but the status must stay at TryAgain
    // until the player asks. Otherwise a machine that wakes unattended would log in and disturb a
    // game on another device.
    EXPECT_TRUE(program->runUntil([&] { return trouble().isEmpty(); }));
    EXPECT_EQ(program->start(), StartStatus::TryAgain) << "the kingdom may be played on another device";
    program->component()->tryAgain();
    EXPECT_EQ(program->start(), started);
    // The program is a member and would outlive the local edition it was built with, so it must
    // end here.
    program.reset();
}

TEST_F(InitializationServiceTest, aServerThatTakesCallsAndSaysNothingIsNamedWhileTheGameStillWaits) {
    QTcpServer deaf;
    // The system completes connections to a listening socket even if nobody takes them up. The
    // request therefore neither fails nor gets an answer, unlike one to a closed port.
    ASSERT_TRUE(deaf.listen(QHostAddress::LocalHost));
    nameServer(deaf.serverPort());
    HastyEdition edition;
    program.emplace(folder, edition);
    // Looks for the component first, because in the first frames there is none whose status could
    // be asked.
    const auto isLoading = [&] { return program->component() && program->status() == StartStatus::LoadingConfig; };
    ASSERT_TRUE(program->runUntil(isLoading));
    // Seven seconds are enough for the silence to be named, yet the request must still be pending:
    // the check after it expects LoadingConfig and not TryAgain.
    edition.skip(std::chrono::seconds(7));
    EXPECT_TRUE(program->runUntil([&] { return trouble() == "silent"; }));
    EXPECT_TRUE(isLoading());
    program.reset();
}

TEST_F(InitializationServiceTest, aServerThatAnswersIsNotCalledSilent) {
    // Each row holds the HTTP status, the body and the expected trouble. A 502 comes from a proxy
    // whose server is away, so it counts as silent; a 500 comes from the server itself; a 200 with
    // a page instead of a configuration is unusable.
    const std::tuple<int, const char*, const char*> answers[] = {
        {502, "from a proxy", "silent"},
        {500, "", "failing"},
        {200, "<html>", "unusable"},
    };
    for (const auto& [status, body, told] : answers) {
        const ScriptedServer server({{status, body}});
        nameServer(server.serverPort());
        open();
        EXPECT_EQ(program->start(), StartStatus::TryAgain);
        EXPECT_EQ(trouble(), told);
    }
    // With no new accounts allowed within the hour, the very first login of this player already
    // meets the limit.
    const GameServer crowded({.folder = elsewhere.path("crowded"), .newAccounts = {0, std::chrono::hours(1)}});
    nameServer(crowded.port());
    open();
    EXPECT_EQ(program->start(), StartStatus::TryAgain);
    EXPECT_EQ(trouble(), "crowded");

    const GameServer full({.folder = elsewhere.path("full")});
    // SQLite does not lower max_page_count below the present size of the file, so a limit of 1
    // means that it cannot grow. The loop fills the remaining space and has no condition, since it
    // ends by the exception of the insert that no longer fits.
    const auto fill = [](const ServerState& state) {
        state.database.run("PRAGMA max_page_count = 1");
        for (int id = 0;; ++id)
            state.database.run("INSERT INTO accounts (id) VALUES (?)", {QString::number(id)});
    };
    EXPECT_THROW(full.inside(fill), Refusal);
    nameServer(full.port());
    open();
    EXPECT_EQ(program->start(), StartStatus::TryAgain);
    EXPECT_EQ(trouble(), "full");
}

TEST_F(InitializationServiceTest, aStartCanBreakOffAnywhere) {
    // Ends the program after 1, 5, 9 and so on up to 57 frames, so that the break falls into
    // different steps. In this round there is no finished game yet; a later complete start must
    // still work.
    for (int frames = 1; frames < 60; frames += 4) {
        SCOPED_TRACE(frames);
        open();
        for (int i = 0; i < frames; ++i)
            program->frame();
    }
    open();
    ASSERT_EQ(program->start(), started);
    program->play(1);
    // The same with a saved progress of 1. A normal end while the kingdom opens resets the count
    // of failed starts; if it counted, two in a row would bring back the backup copy.
    for (int frames = 1; frames < 60; frames += 4) {
        open();
        for (int i = 0; i < frames; ++i)
            program->frame();
    }
    open();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 1);
}

// Fails if the old bytes are missing, so that a case cannot pass without any damage. For damage
// inside a database the replacement should have the same length, or everything behind it would
// shift.
void overwrite(const DataFolder& folder, const QString& name, const QByteArray& old, const QByteArray& replacement) {
    ASSERT_TRUE(folder.read(name).contains(old));
    folder.write(name, folder.read(name).replace(old, replacement));
}

// Puts a KingdomData record in front of the others: with "x}" the document gets
// "Data":{"KingdomData":"x}", and remains valid JSON while the record inside is not. The text
// lands within a JSON string, so its quotes must already be escaped.
void storeRecord(const DataFolder& folder, const QByteArray& text) {
    ServerDatabase(folder.path("server"))
        .run(R"(UPDATE saves SET value = replace(value, '"Data":{', ?) WHERE key = 'LocalData')",
             {R"("Data":{"KingdomData":")" + QString(text) + "\","});
}

TEST_F(InitializationServiceTest, damageCostsAtMostOneSitting) {
    using enum SaveRecovery::Mishap;
    // A progress of 1 means that the backup copy was used. The copy is made when a kingdom has
    // opened; the second run opened with 1 and played to 2 afterwards, so the copy holds 1. Where
    // only the key or the account is lost, the database is intact and 2 remains. One failed start
    // is tolerated, two bring back the copy. Without a usable copy, only the broken record is put
    // aside and the progress stays.
    const struct {
        const char* name;
        void (*damage)(const DataFolder&);
        SaveRecovery::Mishap told;
        /// The expected progress. The two runs before have reached 1 and 2.
        int progress;
    } cases[] = {
        {"nothing", [](const DataFolder&) {}, None, 2},
        {"the key", [](const DataFolder& data) { data.remove("vault.key"); }, LostKey, 2},
        {"the account", [](const DataFolder& data) { data.remove("preferences.ini"), data.remove("user.cry"); },
         LostKey, 2},
        {"the first bytes", [](const DataFolder& data) { overwrite(data, "server/server.db", "SQLite", "sqlite"); },
         ReturnedToCopy, 1},
        {"the database", [](const DataFolder& data) { data.remove("server/server.db"); }, ReturnedToCopy, 1},
        {"the page of the save",
         [](const DataFolder& data) {
             // Clears the whole database page in which the text first occurs. The division rounds
             // down to the start of the page: an offset of 9000 gives 2 * 4096 = 8192, and the
             // 4096 bytes from there become zero.
             QByteArray file = data.read("server/server.db");
             data.write("server/server.db",
                        file.replace(file.indexOf("progress") / 4096 * 4096, 4096, QByteArray(4096, 0)));
         },
         ReturnedToCopy, 1},
        {"the text of the save",
         [](const DataFolder& data) { overwrite(data, "server/server.db", "progress", QByteArray(8, 0)); },
         ReturnedToCopy, 1},
        {"the row", [](const DataFolder& data) { ServerDatabase(data.path("server")).run("DELETE FROM saves"); },
         ReturnedToCopy, 1},
        {"a record", [](const DataFolder& data) { storeRecord(data, "x}"); }, ReturnedToCopy, 1},
        {"a member", [](const DataFolder& data) { storeRecord(data, R"({\"HardCurrencyStock\":\"x\"})"); },
         ReturnedToCopy, 1},
        {"one start that failed", [](const DataFolder& data) { data.write("failed-starts.txt", "1"); }, None, 2},
        {"what starts fail of", [](const DataFolder& data) { data.write("failed-starts.txt", "2"); }, ReturnedToCopy,
         1},
        {"a record and the copy",
         [](const DataFolder& data) { storeRecord(data, "[1]"), data.write("server/server-copy.db", "x"); },
         LostRecords, 2},
        {"the whole server", [](const DataFolder& data) { QDir(data.path("server")).removeRecursively(); }, LostKingdom,
         0},
    };
    for (const auto& [name, damage, told, progress] : cases) {
        SCOPED_TRACE(name);
        QDir(folder.path("")).removeRecursively();
        sitting(1);
        sitting(2);
        // The database and the preferences must be closed before their files are changed or
        // removed.
        program.reset();
        damage(folder);
        // Returns the progress after the repair and then plays to 3. The next sitting must find
        // that 3 and no mishap, which shows that the repair lasts and is told once.
        EXPECT_EQ(sitting(3), progress);
        EXPECT_EQ(program->get<SaveRecovery>().takeMishap(), told);
        EXPECT_FALSE(program->get<RemoteSaveLoadService>().HasUnhandledDeviceMismatchMessages);
        EXPECT_EQ(sitting(), 3);
        EXPECT_EQ(program->get<SaveRecovery>().takeMishap(), None);
        program.reset();
    }
}

/// Writes the files of version 0.1: one account for all servers, and a database of three tables.
void makeFirstFolder(const DataFolder& folder, const QString& serverFolder) {
    const QString id = "1234567890";
    // Must equal the secret in the settings table below, because the pin is derived from it and
    // the server would otherwise refuse the account.
    const QByteArray secret(32, 's');
    QDir().mkpath(serverFolder);
    {
        QSqlDatabase database = QSqlDatabase::addDatabase("QSQLITE", "first");
        database.setDatabaseName(serverFolder + "/server.db");
        ASSERT_TRUE(database.open());
        // The order matters: the account must exist before the save that refers to it. The
        // document carries a progress of 7, which the tests look for.
        for (const char* statement : {
                 "CREATE TABLE settings (name TEXT PRIMARY KEY, value)",
                 "CREATE TABLE accounts (id TEXT PRIMARY KEY, userName TEXT DEFAULT '', profileImageURL TEXT DEFAULT "
                 "'', "
                 "level INTEGER DEFAULT 0, firstName TEXT DEFAULT '', lastName TEXT DEFAULT '', email TEXT DEFAULT '', "
                 "gender TEXT DEFAULT '', locale TEXT DEFAULT '', socialContext TEXT DEFAULT '', "
                 "socialProfileId TEXT DEFAULT '', profileLink TEXT DEFAULT '', lastLogin TEXT DEFAULT '')",
                 "CREATE TABLE saves (id INTEGER PRIMARY KEY, account TEXT NOT NULL REFERENCES accounts ON DELETE "
                 "CASCADE, "
                 "key TEXT NOT NULL, value BLOB NOT NULL, UNIQUE (account, key))",
                 "PRAGMA user_version = 3",
                 "INSERT INTO settings VALUES ('secret', CAST('ssssssssssssssssssssssssssssssss' AS BLOB))",
                 "INSERT INTO accounts (id) VALUES ('1234567890')",
                 R"(INSERT INTO saves VALUES (1, '1234567890', 'LocalData', '{"Increment":4,"DeviceId":"d",)"
                 R"("Data":{"progress":"7"},"#version":"LocalData_v1","#type":"Quillmere.LocalData"}'))",
             })
            ASSERT_TRUE(QSqlQuery(database).exec(statement)) << statement;
    }
    // Qt wants a connection removed only when no object uses it any more, hence the block around
    // the database above.
    QSqlDatabase::removeDatabase("first");
    Vault vault(folder);
    ProtectedPreferences preferences(folder, vault);
    preferences.write("USER_ID", id);
    preferences.write("USER_PIN", QString::number(AccountTokens(secret, {}).pin(id)));
    preferences.save();
}

TEST_F(InitializationServiceTest, aFolderOfTheFirstVersionOpensWithItsProgress) {
    makeFirstFolder(folder, folder.path("server"));
    EXPECT_EQ(sitting(), 7);
    EXPECT_EQ(program->get<SaveRecovery>().takeMishap(), SaveRecovery::Mishap::None);
}

TEST_F(InitializationServiceTest, aFolderOfTheFirstVersionThatHasLostItsKeyOpensToo) {
    makeFirstFolder(folder, folder.path("server"));
    // Without the key the protected preferences cannot be read, so the id and the pin must come
    // from the server's database instead.
    folder.remove("vault.key");
    EXPECT_EQ(sitting(), 7);
}

TEST_F(InitializationServiceTest, eachServerHasItsOwnAccountAndTheFirstOneInheritsTheOldOne) {
    // The old database lies with the first server and the old account in the player's folder, so
    // only the first server can know that account.
    makeFirstFolder(folder, elsewhere.path("first"));
    const GameServer first({.folder = elsewhere.path("first")}), second({.folder = elsewhere.path("second")});
    nameServer(first.port());
    // Finds the 7 of the old account and leaves 8. The second server and the game's own must each
    // begin at 0 instead of trying the inherited account, and this must not be reported as damage.
    EXPECT_EQ(sitting(8), 7);
    nameServer(second.port());
    EXPECT_EQ(sitting(20), 0);
    nameServer(0);
    EXPECT_EQ(sitting(30), 0);
    EXPECT_EQ(program->get<SaveRecovery>().takeMishap(), SaveRecovery::Mishap::None);
    for (const auto& [port, progress] : {std::pair<quint16, int>{first.port(), 8}, {second.port(), 20}, {0, 30}}) {
        nameServer(port);
        EXPECT_EQ(sitting(), progress);
    }
}

TEST_F(InitializationServiceTest, aFirstUploadThatFailsIsRepeated) {
    const GameServer server({.folder = elsewhere.path("server")});
    const auto run = [&server](const char* statement) {
        server.inside([&](const ServerState& state) { state.database.run(statement); });
    };
    // Lets the account be created but rejects its first document, so the start fails only at the
    // upload.
    run("CREATE TRIGGER full BEFORE INSERT ON saves BEGIN SELECT RAISE(ABORT, 'full'); END");
    nameServer(server.port());
    open();
    // Goes just far enough for the start's component to exist, so that the subscription is in
    // place before the upload fails.
    while (!program->component())
        program->frame();
    bool hasFailed = false;
    const Subscription failed =
        program->get<RemoteSaveLoadService>().OnSavingFailed.subscribe([&](const RequestError&) {
            // Removes the obstacle at the first failure only; dropping the trigger a second time
            // would be an error. The attempt that follows by itself can then succeed.
            if (!std::exchange(hasFailed, true)) run("DROP TRIGGER full");
        });
    EXPECT_EQ(program->start(), StartStatus::TryAgain);
    EXPECT_TRUE(hasFailed);
    EXPECT_EQ(trouble(), "failing") << "the player reads it at once";
    EXPECT_TRUE(program->runUntil([&] { return !program->component(); }));
}

TEST_F(InitializationServiceTest, aSaveThatNobodyCanReadStaysOnTheServerOfSomebodyElse) {
    const GameServer server({.folder = elsewhere.path("server")});
    const auto stored = [&server](const char* statement) {
        QList<QSqlRecord> rows;
        server.inside([&](const ServerState& state) { rows = state.database.run(statement); });
        return rows;
    };
    nameServer(server.port());
    sitting(1);
    // These are SQL expressions, put unquoted into the statement: a changed type marker, JSON that
    // is not an object, and text that is no JSON. The first one must stay first, since the others
    // overwrite the whole value.
    for (const char* damage : {"replace(value, 'LocalData_v1', 'LocalDaua_v1')", "'[1]'", "'x'"}) {
        SCOPED_TRACE(damage);
        stored(qPrintable(QStringLiteral("UPDATE saves SET value = %1").arg(damage)));
        open();
        EXPECT_EQ(program->start(), StartStatus::UnreadableSave);
    }
    // Taken after the failed starts and before the new account, to compare that neither the
    // player's choice nor the new account's save alters the old row.
    const auto damaged = stored("SELECT value FROM saves");
    program->component()->createNewAccount();
    ASSERT_TRUE(program->runUntil([&] { return program->restarts > 0; }));
    EXPECT_EQ(program->start(), started);
    EXPECT_EQ(stored("SELECT value FROM saves WHERE id = 1"), damaged);
}

TEST_F(InitializationServiceTest, aKingdomThatCannotBeOpenedIsToldAndTriedAgain) {
    sitting(1);
    open();
    // The document itself is fine, so the start succeeds. The failure comes when the kingdom
    // opens, and it brings the start's component back with its own status.
    program->isKingdomSound = false;
    ASSERT_EQ(program->start(), started);
    ASSERT_TRUE(program->runUntil([&] { return program->component() != nullptr; }));
    EXPECT_EQ(program->start(), StartStatus::ClosedKingdom);
    program->isKingdomSound = true;
    program->component()->tryAgain();
    ASSERT_TRUE(program->runUntil([&] { return program->restarts > 0; }));
    EXPECT_EQ(program->start(), started);
    EXPECT_EQ(program->progress(), 1);
}

TEST_F(InitializationServiceTest, tryingAgainGoesOnWithTheNewestConfiguration) {
    const GameServer::Settings settings{.folder = elsewhere.path("server")};
    auto wrongAddress = settings;
    // The server can be reached at its port, but the configuration it hands out leads to port 1,
    // so the steps after the configuration fail.
    wrongAddress.address = QUrl("http://127.0.0.1:1");
    std::optional<GameServer> server(std::in_place, wrongAddress);
    const quint16 port = server->port();
    nameServer(port);
    open();
    ASSERT_EQ(program->start(), StartStatus::TryAgain);
    server.reset();
    server.emplace(settings);
    ASSERT_EQ(server->port(), port);
    // Goes through only if the configuration is fetched anew; with the one from the first attempt
    // the game would call port 1 again.
    program->component()->tryAgain();
    ASSERT_EQ(program->start(), started);
    EXPECT_EQ(program->get<ConfigService>().Config().backendConfig.liveConfig->serverPort, port);
}

TEST_F(InitializationServiceTest, tryingAgainStartsTheOwnServerAgain) {
    // A file with the name of the server's folder keeps the own server from starting. Once it is
    // gone, trying again must start that server and not merely repeat the request.
    folder.write("server", "a file in the way");
    open();
    ASSERT_EQ(program->start(), StartStatus::TryAgain);
    folder.remove("server");
    program->component()->tryAgain();
    EXPECT_EQ(program->start(), started);
}

}
}
