/*
 * Runs real client services against a server in the same process and checks what players, the
 * administrator, operators and holders of the write key may do. Tests sign devices in through the
 * account call, then compare either the status of a refusal or the content of an answer. The
 * fixture for configuration pushes extends the operator fixture with clients that share its
 * server, folder and device. The last two tests need no game server: one records the requests that
 * the client sends to scripted answers, the other works on text alone.
 */
#include "core/configuration/Config.h"
#include "devtools/calls/AdminService.h"
#include "devtools/calls/BackendSerializers.h"
#include "devtools/calls/DiffUtil.h"
#include "devtools/calls/MatchBackend.h"
#include "devtools/calls/RequestLibrary.h"
#include "engine/testing/CapturedLog.h"
#include "online/configuration/ConfigLoadService.h"
#include "online/testing/ScriptedServer.h"
#include "online/testing/TestDevice.h"
#include "server/Endpoint.h"
#include "server/GameServer.h"
#include "server/ServerSecrets.h"
#include "state/saving/RemoteSaveLoadService.h"

#include <QFileInfo>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::HasSubstr;

/// A device with an account.
struct SignedInDevice : TestDevice {
    // Waits for the new account, so a server must already listen on the port, and later calls of
    // this device are made as a signed-in player.
    explicit SignedInDevice(int port) : TestDevice(port) { run(get<AuthService>().CreataAccount("en")); }

    /// The status of the refusal, or 200 when the call succeeds.
    template<class T>
    qint64 statusOf(Async<T> call) {
        // Only a RequestError becomes a status. Another exception leaves the method and fails the
        // test, so it can't pass for a refusal.
        try {
            run(std::move(call));
            return 200;
        } catch (const RequestError& error) {
            return error.responsCode;
        }
    }
    // Needs the token that the constructor obtained, because the result is dereferenced.
    QString id() { return get<JWTUtil>().GetTokenData()->userId; }

    // Both are initialised before the constructor's body creates the account. They work afterwards
    // because they go through the device's own request handler.
    AdminService admin{get<RequestHandler>(), get<JWTUtil>()};
    MatchBackend matches{get<RequestHandler>()};
};

// The order of the members matters. The server needs the folder's path and the device needs the
// server's port, while destruction in reverse order keeps the folder and the captured log until
// the server is gone.
struct OperatorCallsTest : testing::Test {
    bool isForOwnerOnly(const QString& file) const {
        // Looks at the read bits of the group and of others. The write bits have no influence on
        // the result.
        return !(QFileInfo(folder.path(file)).permissions() & (QFile::ReadGroup | QFile::ReadOther));
    }

    CapturedLog log;
    TemporaryFolder folder;
    GameServer server{{.folder = folder.path("")}};
    SignedInDevice device{server.port()};
    AdminService& admin = device.admin;
};

// The device is signed in, so a 403 is about its rights and not about a missing login. Deleting
// and patching name the player's own id: even the owner of an account can't use these calls on it.
// FindMatch gives 404 instead, since this server doesn't offer the call at all.
TEST_F(OperatorCallsTest, playersAreRefused) {
    EXPECT_EQ(device.statusOf(admin.RefreshToken()), 403);
    EXPECT_EQ(device.statusOf(admin.CreateAccount({})), 403);
    EXPECT_EQ(device.statusOf(admin.DeleteUser(device.id(), true)), 403);
    EXPECT_EQ(device.statusOf(admin.GetBannedUsers({}, {})), 403);
    EXPECT_EQ(device.statusOf(admin.DeleteBan("1", "", "")), 403);
    EXPECT_EQ(device.statusOf(admin.UpdateValues("LocalData", {}, device.id())), 403);
    EXPECT_EQ(device.statusOf(device.matches.FindMatch()), 404) << "only a developer's server has matches";
}

// The first login happens before an administrator exists, so an empty PIN must not match the
// absent one. A plain player may then cause the account to be made, but gains nothing by it: the
// PIN is in a file in the server's folder.
TEST_F(OperatorCallsTest, theAdministratorIsMadeOnceAndCannotBeGuessed) {
    EXPECT_EQ(device.statusOf(admin.AdminLoginUser({"admin", ""})), 401);
    device.run(admin.CreateDefaultAccount());
    EXPECT_EQ(device.statusOf(admin.CreateDefaultAccount()), 403);
    EXPECT_TRUE(isForOwnerOnly(AdministratorPinFile));

    // After this login the same device gets 200 from GetBannedUsers, which refuses a plain player
    // with 403.
    device.run(admin.AdminLoginUser({"admin", folder.read(AdministratorPinFile)}));
    EXPECT_EQ(device.statusOf(admin.GetBannedUsers({}, 50)), 200);

    // Starting with 401 lets the loop begin. It ends at the first different status, so the test
    // demands a lockout within ten wrong PINs without fixing the exact number. Without a lockout
    // the status stays 401 and the check below fails.
    qint64 status = 401;
    for (int tries = 0; tries < 10 && status == 401; ++tries)
        status = device.statusOf(admin.AdminLoginUser({"admin", "1"}));
    EXPECT_EQ(status, 429);
}

TEST_F(OperatorCallsTest, aBannedAddressCannotComeBackUntilTheBanIsLifted) {
    // From here on the device's account is an operator, so the calls that gave 403 to a player are
    // allowed.
    server.nameOperator(device.id());
    const AdminLoginRequest rook{"Rook", {}, {}, "rook+1@example.org", {}, {}, "en"};
    // The id comes from the token in the answer, not from the device's own token, which belongs to
    // the operator.
    const QString id = JWTUtil::GetTokenData(device.run(admin.CreateAccount(rook)).token)->userId;
    EXPECT_TRUE(device.run(admin.DeleteUser(id, true)).banned);
    // The account is already gone, hence 404, but its ban stays and is listed below. Skipping 1
    // entry of this single ban gives an empty page.
    EXPECT_EQ(device.statusOf(admin.DeleteUser(id, true)), 404);
    EXPECT_EQ(device.run(admin.GetBannedUsers({}, {})).bannedUsers.at(0).userId, id);
    EXPECT_TRUE(device.run(admin.GetBannedUsers(1, {})).bannedUsers.empty());

    EXPECT_EQ(device.statusOf(admin.CreateAccount(rook)), 403);
    // Three empty criteria are an error and don't mean every ban. With the address alone, exactly
    // one entry is deleted, and the account that was refused just before can be created.
    EXPECT_EQ(device.statusOf(admin.DeleteBan("", "", "")), 400);
    EXPECT_EQ(device.run(admin.DeleteBan("", "", rook.email)).deletedEntries, 1);
    EXPECT_EQ(device.statusOf(admin.CreateAccount(rook)), 200);
}

TEST_F(OperatorCallsTest, aSaveIsPatchedByItsOwnerAndByAnOperator) {
    SignedInDevice player(server.port());
    auto& saves = player.get<RemoteSaveLoadService>();
    LocalData document{1, "device", {{"old", "1"}}};
    player.run(saves.Save("LocalData", document));
    // The patcher starts from the document that was just saved, so both sides agree on what the
    // first patch changes.
    DocumentPatcher patcher(player.get<SaveGameService>(), document);
    // Each round replaces the whole map: the first drops "old" and adds "first", the second drops
    // "first" and adds "second". The patches must therefore remove keys too, and the second must
    // build on the result of the first.
    for (const char* key : {"first", "second"}) {
        document.Data = {{key, "2"}};
        player.run(patcher.UpdateToBackend(document));
    }
    server.nameOperator(device.id());
    // The operator changes one field of another player's save. Increment becomes 7, while the map
    // keeps the player's last patch, {"second": "2"}.
    device.run(admin.UpdateValues("LocalData", {{"replace", "/saveGame/Increment", {qint64(7)}, {}}}, player.id()));

    const LocalData stored = player.run(saves.Load<LocalData>("LocalData"));
    EXPECT_EQ(stored.Increment, 7);
    EXPECT_TRUE(stored.Data == document.Data);

    // Deletes without a ban. The saves must go with the account, which is checked in the database
    // itself because the player can no longer ask for them.
    device.run(admin.DeleteUser(player.id(), false));
    server.inside([](const ServerState& state) { EXPECT_TRUE(state.database.run("SELECT id FROM saves").empty()); });
    EXPECT_TRUE(isForOwnerOnly("server.db"));
}

TEST(MatchBackendTest, aMatchIsFinishedOnceByOneOfItsPlayers) {
    const CapturedLog log;
    const TemporaryFolder folder;
    const GameServer server({.folder = folder.path(""), .isForDevelopers = true});
    SignedInDevice challenger(server.port());
    MatchBackend& matches = challenger.matches;
    // This server does offer the call, so 404 now means that there is no second player to meet.
    EXPECT_EQ(challenger.statusOf(matches.FindMatch()), 404);

    SignedInDevice opponent(server.port());
    // Stored before the match is made, so that the answer to FindMatch can carry it.
    opponent.run(opponent.matches.UpdateGameData("three sheep"));
    const FindMatchResponse match = challenger.run(matches.FindMatch());
    EXPECT_EQ(match.opponent.gameData, "three sheep");
    EXPECT_THAT(challenger.run(matches.GetMatches(0, 10)).ToString().toStdString(),
                HasSubstr(" - Winner  - TimeStart "));

    SignedInDevice stranger(server.port());
    // Neither a stranger's call nor a stranger as the winner may finish the match. The third call
    // succeeds, and the fourth shows that a finished match can't be given another winner.
    EXPECT_EQ(stranger.statusOf(stranger.matches.FinishMatch(match.matchID, opponent.id())), 404);
    EXPECT_EQ(challenger.statusOf(matches.FinishMatch(match.matchID, stranger.id())), 404);
    EXPECT_EQ(challenger.statusOf(matches.FinishMatch(match.matchID, opponent.id())), 200);
    EXPECT_EQ(challenger.statusOf(matches.FinishMatch(match.matchID, challenger.id())), 404);
    EXPECT_EQ(challenger.run(matches.GetMatches(0, 10)).matches.at(0).winner.value().userID, opponent.id());
    // One win is worth 10 points. With league 1 and one entry skipped, the first entry returned
    // has rank 1, so the leader's rank is 0.
    EXPECT_EQ(challenger.run(matches.GetRank(opponent.id())).rank.value().score, 10);
    EXPECT_EQ(challenger.run(matches.GetRanks(1, 1, 10)).ranks.value().at(0).rank, 1);
}

// The inherited members exist before these, so the settings can use the port and the key can be
// read from the folder of a running server. The backend comes after the clock, the maker and the
// settings that it's built from.
struct ConfigPushTest : OperatorCallsTest {
    // The active version is expected first in the list. An empty list makes at() throw.
    QString activeVersion() {
        return fromJson<std::vector<TallowbyMetaInfo>>(device.run(backend.GetVersions())).at(0).Version;
    }
    /// Pushes a configuration, and returns the reason of a refusal.
    std::string push(const char* version, const QByteArray& document, const QString& writeKey) {
        // An empty text stands for success, so a push that is wrongly accepted can't contain an
        // expected reason.
        try {
            device.run(backend.SetConfig(Version::FromString(version), document, writeKey));
            return "";
        } catch (const TallowbyBackend::Failure& failure) {
            return failure.what();
        }
    }

    const SystemClock clock;
    const TallowbyConfig maker = TallowbyConfig::read();
    const TallowbyBackend::Settings settings{QString("http://127.0.0.1:%1").arg(server.port())};
    const TallowbyBackend backend{device.get<HttpClient>(), clock, device.get<Device>(), maker, settings};
    const QString key = writeKeyOf(folder);
    Config config = fromJson<Config>(ShippedFolder().read("config.json"));
};

TEST_F(ConfigPushTest, aPushedDocumentIsTheOnlyActiveOneAndNamesThisServer) {
    // The text has a letter outside ASCII and characters with a meaning in form encoding, such as
    // + and &. It must come back unchanged.
    config.chatConfig.messages = QStringList{"Mühle + 100% & more=1"};
    // The server must replace this address with its own before it serves the document.
    config.backendConfig.liveConfig->serverUrl = "https://thief.example";
    EXPECT_EQ(push("0.1.15", toJson(config), key), "");
    EXPECT_EQ(push("0.1.15", toJson(config), key), "") << "the same again";
    EXPECT_EQ(activeVersion(), "0.1.15");
    const auto served = fromJson<Config>(device.run(backend.GetConfig({0, 1, 15})));
    EXPECT_EQ(served.chatConfig.messages, config.chatConfig.messages);
    EXPECT_EQ(served.backendConfig.liveConfig->serverUrl, "http://127.0.0.1");
    EXPECT_EQ(served.configVersion.ToString(), "0.1.15");

    // This client numbers its versions, and its 3 becomes 0.1.3. The latest push wins even though
    // 3 is below 15, and 0.1.15 then has no meta data.
    const RequestLibrary::Backend byNumber({device.get<HttpClient>(), settings.liveUrl, key}, device.get<Device>());
    EXPECT_TRUE(device.run(byNumber.SetConfig(3, toJson(config))).success);
    EXPECT_EQ(activeVersion(), "0.1.3");
    EXPECT_EQ(device.run(backend.GetMeta({0, 1, 15})), "null");
}

TEST_F(ConfigPushTest, whatGamesCouldNotUseIsRefusedWithItsReason) {
    const QByteArray good = toJson(config);
    push("0.1.15", good, key);
    // Makes the document differ from the one already active as 0.1.15. The last row pushes it
    // under that same number and is refused, whereas repeating an identical document is allowed.
    config.chatConfig.messages.clear();
    // Each row has one thing wrong, and its last text is a part of the expected reason.
    const std::tuple<const char*, QByteArray, QString, const char*> cases[] = {
        {"0.1.16", good, maker.apiKey, "write key"},
        {"0.1.16", good, "", "write key"},
        {"0.1.16", "{}", key, "kingdom"},
        {"0.1.16", R"({"taps":5})", key, "taps"},
        {"0.2.0", good, key, "newer game"},
        {"0.1.15", toJson(config), key, "new version"},
    };
    for (const auto& [version, document, writeKey, reason] : cases)
        EXPECT_THAT(push(version, document, writeKey), HasSubstr(reason));
    // Without a key the router sends no apikey header. The refusal arrives as an exception, and
    // the active version is still the first one.
    const RequestLibrary::Backend withoutKey({device.get<HttpClient>(), settings.liveUrl}, device.get<Device>());
    EXPECT_THROW(device.run(withoutKey.SetConfig(17, good)), TallowbyBackend::Failure);
    EXPECT_EQ(activeVersion(), "0.1.15");
    EXPECT_TRUE(isForOwnerOnly("write.key"));
}

TEST(RequestLibraryTest, controllersPostBelowTheirRouter) {
    const CapturedLog log;
    // One answer serves all three calls, each of which picks its own fields. Its status is 200, so
    // "success": false is returned to the caller and not thrown.
    ScriptedServer server({{200, R"({"success":false,"error":"later","data":"kept"})"}});
    TestDevice device(server.serverPort());
    const RequestLibrary::Router root{device.get<HttpClient>(),
                                      QString("http://127.0.0.1:%1").arg(server.serverPort())};
    EXPECT_EQ(device.run(RequestLibrary::Backend(root, device.get<Device>()).SetConfig(3, "{}")).error, "later");
    EXPECT_EQ(device.run(RequestLibrary::UserController(root, device.get<Device>()).Load()).data, "kept");
    const RequestLibrary::Router save = root / "user" / "save";
    EXPECT_FALSE(
        device.run(save.Request<RequestLibrary::SaveResponse>(RequestLibrary::SaveRequest{"7", "all"})).success);
    // Checks the number and order of the requests too. The user id of the load call depends on the
    // installation, so only its beginning is compared. The configuration travels as a text within
    // the JSON, not as a nested object.
    EXPECT_THAT(server.requests, testing::ElementsAre(R"(POST /config/set [{"version":3,"data":"{}"}])",
                                                      testing::StartsWith(R"(POST /user/load [{"userId":")"),
                                                      R"(POST /user/save [{"userId":"7","data":"all"}])"));
}

TEST(BackendSerializersTest, marksAreReplacedWithinTextsToo) {
    using Replacing = MarkReplacingSerializer<DocumentSerializer>;
    // The mark is replaced inside an ordinary text, not just where it's a key, while the $ of "$5"
    // stays. Reading turns it back, so the round trip gives the original text.
    const QString json = Replacing::SerializeObject(QStringList{"$type costs $5"});
    EXPECT_EQ(json, R"(["#type costs $5"])");
    EXPECT_EQ(*Replacing::Deserialize<QStringList>(json), QStringList{"$type costs $5"});
    EXPECT_THROW(SerialisationAPISerializerSceneObject::SerializeObject(1), std::logic_error);
}

}
}
