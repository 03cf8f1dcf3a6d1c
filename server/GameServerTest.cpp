#include "server/GameServer.h"
#include "engine/storage/Folder.h"
#include "server/Endpoint.h"
#include "server/testing/ServerProcess.h"

#include <QEventLoop>
#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QRandomGenerator>
#include <QRegularExpression>
#include <QSqlDatabase>
#include <QTcpSocket>
#include <QTemporaryDir>
#include <gmock/gmock.h>
#include <list>

namespace Quillmere {

using testing::HasSubstr;

/// "*" in the expected text stands for anything.
MATCHER_P(Like, expected, "") {
    const QString pattern = QRegularExpression::escape(QString::fromUtf8(expected)).replace("\\*", ".*");
    return QRegularExpression("\\A(?s)" + pattern + "\\z").match(QString::fromStdString(arg)).hasMatch();
}

namespace {

struct Reply {
    int status;
    std::string body;

    QJsonObject json() const { return QJsonDocument::fromJson(QByteArray::fromStdString(body)).object(); }
};

/// A player with an account, who talks to a server.
struct Player {
    explicit Player(quint16 port) : port(port) {
        const QJsonObject account = ask("PUT", "/user/create?locale=de", "PUT").json();
        token = account["token"].toString().toLatin1();
        pin = QByteArray::number(account["pin"].toInteger());
        const QByteArray payload = QByteArray::fromBase64(token.split('.')[1], QByteArray::Base64UrlEncoding);
        id = QJsonDocument::fromJson(payload)["userId"].toString().toLatin1();
    }

    Reply ask(const QByteArray& method, const QByteArray& path, const QByteArray& body = {}) const {
        QNetworkRequest request(QUrl::fromEncoded("http://127.0.0.1:" + QByteArray::number(port) + path));
        request.setRawHeader("Content-Type", "application/json");
        if (!token.isEmpty()) request.setRawHeader("Authorization", "Bearer " + token);
        if (!address.isEmpty()) request.setRawHeader("X-Forwarded-For", "1.2.3.4, " + address);
        const std::unique_ptr<QNetworkReply> reply(network.sendCustomRequest(request, method, body));
        QEventLoop loop;
        QObject::connect(reply.get(), &QNetworkReply::finished, &loop, &QEventLoop::quit);
        loop.exec();
        return {reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt(), reply->readAll().toStdString()};
    }

    mutable QNetworkAccessManager network;
    quint16 port;
    QByteArray token, id, pin;
    /// The player's network address, as a proxy would report it.
    QByteArray address;
};

struct GameServerTest : testing::Test {
    QTemporaryDir folder;
    GameServer server{{.folder = folder.path(), .newAccounts = {1000, std::chrono::milliseconds(1)}}};
};

struct EndpointCase {
    const char* method;
    const char* path;
    /// $ID and $PIN stand for the player's own, $LONG for 129 letters.
    const char* body;
    int status;
    QByteArray answer;
};

/// Every player of the cases has this under "Save &Date".
const QByteArray storedValue = R"({"#type":"T", "#version":5.0,"a":9223372036854775807,"b":"}\"\\"})";
constexpr const char* failure = R"({"error":"*","success":false})";

const EndpointCase endpointCases[] = {
    {"GET", "/time", "", 200, R"({"success":true,"time":1*})"},
    {"GET", "/version", "", 200, R"({"success":true,"version":"*"})"},
    {"GET", "/version/authorizedGet", "", 200, R"({"success":true,"tokenData":{*"userId":"*"}})"},
    {"PUT", "/user/create?locale=de", "PUT", 200, R"({"pin":*,"success":true,"token":"*.*.*"})"},
    {"POST", "/user/login", R"({"userId":"$ID","pin":"$PIN","socialContext":null,"data":null})", 200,
     R"({"pin":*,"success":true,"token":"*.*.*"})"},
    {"POST", "/user/login", R"({"userId":"$ID","pin":$PIN.0})", 200, R"({"pin":*})"},
    {"POST", "/user/login", R"({"userId":"$ID","pin":"1"})", 401, failure},
    {"POST", "/user/login", R"({"userId":"$ID"})", 401, failure},
    {"POST", "/user/login", R"({"userId":"","pin":"0"})", 401, failure},
    {"POST", "/user/login", "POST", 400, failure},
    {"GET", "/user/refreshtoken", "", 200, R"({"success":true,"token":"*.*.*"})"},
    {"GET", "/user/pin", "", 200, R"({"pin":"*","success":true})"},
    {"GET", "/user/profile", "", 200,
     R"({"success":true,"user":{"_id":"*","lastLogin":"*","profileImageURL":"","profileLink":"","socialContext":"","socialProfileId":"","userName":""}})"},
    {"POST", "/user/update", R"({"name":"a.1;b.4","imageURL":"fox","level":12})", 200,
     R"({"success":true,"user":{*"profileImageURL":"fox",*"userName":"a.1;b.4"}})"},
    {"POST", "/user/update", R"({"userName":"Jörg","email":"","pictureURL":null})", 200,
     R"({"success":true,"user":{*"userName":"Jörg"}})"},
    {"POST", "/user/updateSocialData", R"({"socialContext":"c","socialProfileId":"7","token":"t"})", 200,
     R"({"success":true})"},
    {"POST", "/savegame", R"({"key":"LocalData","saveGame":[1],"#type":"BackendService.SaveGameRequest"})", 200,
     R"({"key":"LocalData","modifiedCount":1,"success":true})"},
    {"PUT", "/user/create?locale=a-very-long-language", "PUT", 400, failure},
    {"POST", "/user/update", R"({"level":"abc"})", 400, failure},
    {"POST", "/user/update", R"({"level":1.5})", 400, failure},
    {"POST", "/user/update", R"({"name":"$LONG"})", 400, failure},
    {"POST", "/user/update", R"({"imageURL":"$LONG"})", 200, R"({"success":true,*})"},
    {"POST", "/savegame", R"({"key":"LocalData","saveGame":[2.e3]})", 400, failure},
    {"POST", "/savegame", R"({"saveGame":{}})", 400, failure},
    {"POST", "/savegame", R"({"key":"LocalData","saveGame":null})", 400, failure},
    {"POST", "/savegame", R"({"key":"LocalData","saveGame":{"a":}})", 400, failure},
    {"GET", "/savegame?key=Save%20%26Date", "", 200,
     R"({"id":"*","key":"Save &Date","success":true,"saveGame":)" + storedValue + "}"},
    {"GET", "/savegame?key=Save%20%26Date&look=1", "", 200,
     R"({"id":"*","key":"Save &Date","owner":"","success":true,"saveGame":)" + storedValue + "}"},
    {"GET", "/savegame?key=LocalData", "", 404, failure},
    {"GET", "/savegame", "", 400, failure},
    {"DELETE", "/savegame?key=Save%20%26Date", "", 200,
     R"({"deletedEntries":1,"id":"*","key":"Save &Date","success":true})"},
    {"DELETE", "/savegame?key=LocalData", "", 200, R"({"deletedEntries":0,*"success":true})"},
    {"GET", "/savegame/values?key=Save%20%26Date&values=a,x,%23version", "", 200,
     R"({"success":true,"entries":{"a":9223372036854775807,"#version":5.0}})"},
    {"POST", "/savegame/values",
     R"({"patchJson":[{"op":"replace","path":"/saveGame/a","value":1,"from":null}],"key":"Save &Date"})", 200,
     R"({"success":true,"updatedValues":1})"},
    {"POST", "/savegame/values",
     R"({"patchJson":[{"op":"remove","path":"/saveGame/a"},{"op":"remove","path":"/saveGame/x"}],"key":"Save &Date"})",
     400, failure},
    {"POST", "/savegame/values", R"({"patchJson":[{"op":"remove","path":"/saveGame"}],"key":"Save &Date"})", 400,
     failure},
    {"POST", "/savegame/values", R"({"patchJson":[],"key":"LocalData"})", 404, failure},
    {"GET", "/user", "", 404, failure},
    {"POST", "/time", "", 404, failure},
    {"GET", "/api/project/K/versions$201957-13", "", 200, R"([{"active":true,"id":"1",*"version":"0.1.*"}])"},
    {"GET", "/api/project/get/K/config/0.0.1/meta", "", 200, "null"},
    {"GET", "/api/project/K/config/Config/0.0.1", "", 404, failure},
    {"GET", "/api/project/all/K/0.1.0$-2147483648", "", 200,
     R"({"lastLanguageCode":"","last_modified":{"date":"20*","timezone":"UTC","timezone_type":"3"},"used_branches":"","content":{*"en":{*}*}})"},
};

TEST_F(GameServerTest, answersAtEveryEndpoint) {
    for (const EndpointCase& endpoint : endpointCases) {
        SCOPED_TRACE(testing::Message() << endpoint.method << ' ' << endpoint.path << ' ' << endpoint.body);
        Player player(server.port());
        player.ask("POST", "/savegame", R"({"key":"Save &Date", "saveGame": )" + storedValue + "}");
        const QByteArray body = QByteArray(endpoint.body)
                                    .replace("$ID", player.id)
                                    .replace("$PIN", player.pin)
                                    .replace("$LONG", QByteArray(129, 'x'));
        const Reply reply = player.ask(endpoint.method, endpoint.path, body);
        EXPECT_EQ(reply.status, endpoint.status);
        EXPECT_THAT(reply.body, Like(endpoint.answer));
    }
}

TEST_F(GameServerTest, wantsAValidTokenWhereAccountsAreConcerned) {
    Player player(server.port());
    const QByteArray token = player.token;
    const QByteArray otherPayload = token.split('.')[0] + '.' + QByteArray("{}").toBase64() + '.' + token.split('.')[2];
    for (const QByteArray& wrong : {QByteArray(), QByteArray("x"), token.chopped(1), otherPayload}) {
        player.token = wrong;
        EXPECT_EQ(player.ask("GET", "/user/pin").status, 401) << wrong.toStdString();
    }
    const GameServer strict({.folder = folder.path() + "/strict", .tokenLife = std::chrono::seconds(0)});
    EXPECT_EQ(Player(strict.port()).ask("GET", "/user/pin").status, 401);
}

TEST_F(GameServerTest, deliversTheConfigurationWithItsOwnAddress) {
    Player player(server.port());
    const auto version = [](Player& player) {
        const std::string versions = player.ask("GET", "/api/project/K/versions").body;
        return QJsonDocument::fromJson(QByteArray::fromStdString(versions))[0]["version"].toString().toLatin1();
    };
    const QByteArray current = version(player);
    EXPECT_THAT(player.ask("GET", "/api/project/get/K/config/" + current + "/meta").body, Like(R"({"active":true*})"));
    const std::string delivered = player.ask("GET", "/api/project/K/config/Config/" + current).body;
    EXPECT_THAT(delivered, HasSubstr("\"serverPort\":" + std::to_string(server.port())));
    EXPECT_THAT(delivered, HasSubstr("\"increment\":" + current.split('.')[2].toStdString()));
    EXPECT_THAT(delivered, HasSubstr("\"kingdom\""));

    // A game that kept the configuration of one server must not use it with another.
    const GameServer other({.folder = folder.path() + "/other"});
    Player guest(other.port());
    EXPECT_NE(version(guest), current);
}

TEST_F(GameServerTest, namesThePublicAddressWhenItHasOne) {
    const std::pair<const char*, const char*> cases[] = {
        {"https://play.example", R"("serverPort":443,"serverRoute":"","serverUrl":"https://play.example")"},
        {"http://play.example:81/towns",
         R"("serverPort":-1,"serverRoute":"","serverUrl":"http://play.example:81/towns")"},
    };
    for (const auto& [address, expected] : cases) {
        const GameServer shared({.folder = folder.path() + "/shared", .address = QUrl(address)});
        shared.inside([&](const ServerState& state) {
            EXPECT_THAT(state.content.configuration().toStdString(), HasSubstr(expected));
        });
        QTcpSocket proxy;
        proxy.connectToHost("127.0.0.1", shared.port());
        proxy.write("GET /time HTTP/1.1\r\nHost: play.example\r\n\r\n");
        proxy.waitForReadyRead();
        EXPECT_THAT(proxy.readAll().toStdString(), testing::StartsWith("HTTP/1.1 200"));
    }
}

TEST_F(GameServerTest, slowsDownWhoGuessesAPin) {
    Player player(server.port()), other(server.port());
    const auto login = [](Player& player, const QByteArray& pin) {
        return player.ask("POST", "/user/login", R"({"userId":")" + player.id + R"(","pin":")" + pin + "\"}").status;
    };
    for (int i = 0; i < 5; ++i)
        EXPECT_EQ(login(player, "1"), 401);
    EXPECT_EQ(login(player, player.pin), 429);
    EXPECT_EQ(login(other, other.pin), 200);
    player.address = "192.0.2.1";
    EXPECT_EQ(login(player, player.pin), 200) << "the owner is somebody else than who guesses";
}

TEST_F(GameServerTest, aSenderGetsNewAccountsOnlyAtAPace) {
    const GameServer slow({.folder = folder.path() + "/slow", .newAccounts = {2, std::chrono::hours(1)}});
    Player player(slow.port());
    const auto create = [&](const char* address) {
        player.address = address;
        return player.ask("PUT", "/user/create?locale=de", "PUT").status;
    };
    const std::pair<const char*, int> requests[] = {
        {"2001:db8:1:2::a", 200},
        {"2001:db8:1:2::b", 200},
        {"2001:db8:1:2::c", 429},
        {"2001:db8:1:3::a", 200},
        {"192.0.2.1", 200},
        {"", 200},
        {"", 429},
    };
    for (const auto& [address, status] : requests)
        EXPECT_EQ(create(address), status) << address;
}

TEST_F(GameServerTest, anAccountHasAFewKeysOnly) {
    Player player(server.port());
    const auto save = [&](int key) {
        return player.ask("POST", "/savegame", R"({"key":")" + QByteArray::number(key) + R"(","saveGame":1})").status;
    };
    for (int key = 0; key < 4; ++key)
        EXPECT_EQ(save(key), 200);
    EXPECT_EQ(save(4), 403);
    EXPECT_EQ(save(0), 200);
    EXPECT_EQ(player.ask("DELETE", "/savegame?key=1").status, 200);
    EXPECT_EQ(save(4), 200);
}

TEST_F(GameServerTest, refusesPatchesThatGrowWithoutBounds) {
    Player player(server.port());
    const QByteArray save = R"({"key":"K","saveGame":)" + QByteArray(60, '[') + QByteArray(60, ']') + "}";
    ASSERT_EQ(player.ask("POST", "/savegame", save).status, 200);
    const auto copies = [](const QByteArray& path, int count) {
        const QByteArray copy = R"({"op":"copy","from":"/saveGame","path":"/saveGame)" + path + "\"}";
        return R"({"key":"K","patchJson":[)" + QByteArrayList(count, copy).join(',') + "]}";
    };
    EXPECT_EQ(player.ask("POST", "/savegame/values", copies(QByteArray("/0").repeated(60), 1)).status, 400);
    EXPECT_EQ(player.ask("POST", "/savegame/values", copies("/-", 24)).status, 400);
    EXPECT_EQ(player.ask("POST", "/savegame/values", copies("/-", 2)).status, 200);
}

/// A save of which half has been sent.
struct HalfSentSave {
    HalfSentSave(const Player& player, qsizetype size) {
        const QByteArray body = R"({"key":"LocalData","saveGame":")" + QByteArray(size, 'x') + R"("})";
        socket.connectToHost("127.0.0.1", player.port);
        send("POST /savegame HTTP/1.1\r\nHost: localhost\r\nAuthorization: Bearer " + player.token +
             "\r\nContent-Length: " + QByteArray::number(body.size()) + "\r\n\r\n" + body.first(size / 2));
        rest = body.sliced(size / 2);
    }
    void send(const QByteArray& bytes) {
        socket.write(bytes);
        while (socket.bytesToWrite() && socket.waitForBytesWritten()) {
        }
    }
    bool isStored() { return socket.waitForReadyRead() && socket.readAll().startsWith("HTTP/1.1 200"); }

    QTcpSocket socket;
    QByteArray rest;
};

TEST_F(GameServerTest, answersAllWhoSaveAtOnce) {
    const Player player(server.port());
    std::list<HalfSentSave> saves;
    for (int i = 0; i < 256; ++i)
        saves.emplace_back(player, 20'000);
    for (HalfSentSave& save : saves)
        save.send(save.rest);
    EXPECT_EQ(std::ranges::count_if(saves, &HalfSentSave::isStored), 256);
}

TEST_F(GameServerTest, aSaveOutlastsTheManyOfAnotherAccount) {
    const GameServer small({.folder = folder.path() + "/small", .limits = {.allBodies = 500'000, .connections = 8}});
    const Player player(small.port()), greedy(small.port());
    HalfSentSave save(player, 200'000);
    std::list<HalfSentSave> many;
    for (int i = 0; i < 30; ++i)
        many.emplace_back(greedy, 100'000);
    save.send(save.rest);
    EXPECT_TRUE(save.isStored());
}

TEST_F(GameServerTest, aSaveOutlastsIdleConnectionsAndLargerBodies) {
    const GameServer small({.folder = folder.path() + "/small", .limits = {.allBodies = 500'000, .connections = 4}});
    Player player(small.port());
    HalfSentSave save(player, 20'000), huge(player, 2'000'000);
    EXPECT_FALSE(huge.isStored());
    std::list<QTcpSocket> idle(10);
    for (QTcpSocket& socket : idle) {
        socket.connectToHost("127.0.0.1", player.port);
        socket.waitForConnected();
    }
    save.send(save.rest);
    EXPECT_TRUE(save.isStored());
}

TEST_F(GameServerTest, operatorsAreNamedByACommandOnItsFolder) {
    Player player(server.port());
    const auto command = [this](const char* option, const QString& account) {
        return QProcess::execute(QCoreApplication::applicationFilePath(),
                                 {"--server", "--folder", folder.path(), option, account});
    };
    const auto askAsOperator = [&] { return player.ask("GET", "/admin/getBannedUsers").status; };
    EXPECT_EQ(command("--operator", "1"), 1);
    EXPECT_EQ(askAsOperator(), 403);
    EXPECT_EQ(command("--operator", player.id), 0);
    EXPECT_EQ(askAsOperator(), 200);
    EXPECT_EQ(command("--no-operator", player.id), 0);
    EXPECT_EQ(askAsOperator(), 403);
}

TEST(GameServerLifeTest, endsInOrderAtASignal) {
    const QTemporaryDir folder;
    for (const int signal : {SIGTERM, SIGINT}) {
        QProcess process;
        process.start(QCoreApplication::applicationFilePath(), {"--server", "--port", "0", "--folder", folder.path()});
        ASSERT_TRUE(process.waitForReadyRead());
        ::kill(pid_t(process.processId()), signal);
        ASSERT_TRUE(process.waitForFinished());
        EXPECT_EQ(process.exitStatus(), QProcess::NormalExit);
    }
}

TEST(GameServerLifeTest, renewsTheCopyOfAGameThatIsNotPlayed) {
    const QTemporaryDir folder;
    ServerDatabase(folder.path()).setSetting("owner", "1");
    QFile copy(folder.filePath("server-copy.db"));
    const auto isRenewedAfter = [&](int days) {
        const QDateTime time = QDateTime::currentDateTime().addDays(-days);
        ServerDatabase(folder.path()).keepCopy();
        if (!copy.open(QIODevice::ReadWrite) || !copy.setFileTime(time, QFile::FileModificationTime)) return false;
        copy.close();
        QProcess process;
        process.start(QCoreApplication::applicationFilePath(), {"--server", "--port", "0", "--folder", folder.path()});
        process.waitForReadyRead();
        process.terminate();
        process.waitForFinished();
        return QFileInfo(copy).lastModified() > time.addSecs(60);
    };
    EXPECT_FALSE(isRenewedAfter(1));
    EXPECT_TRUE(isRenewedAfter(3));
}

TEST(GameServerLifeTest, hasItsOwnFolderAndTakesFriendsAlongFromTheGames) {
    const QTemporaryDir home;
    qputenv("XDG_DATA_HOME", home.path().toUtf8());
    std::optional<Player> host, guest;
    const QByteArray save = R"({"key":"LocalData","saveGame":{"a":1}})";
    {
        const GameServer game({.folder = DataFolder().path("server")});
        host.emplace(game.port()), guest.emplace(game.port());
        host->ask("POST", "/savegame", save), guest->ask("POST", "/savegame", save);
        game.inside([&](const ServerState& state) { state.database.setSetting("owner", QString(host->id)); });
    }
    const ServerProcess server;
    ASSERT_TRUE(server.port);
    guest->port = server.port;
    EXPECT_EQ(guest->ask("GET", "/savegame?key=LocalData").status, 200);
    EXPECT_EQ(ServerProcess().port, 0) << "one server at a time";
    const DataFolder data(DataFolder().path("shared-server"));
    EXPECT_TRUE(data.has("write.key")) << "the host needs it for the first configuration";
    const auto others = QFile::ReadGroup | QFile::WriteGroup | QFile::ReadOther | QFile::WriteOther;
    for (const char* name : {"", "server.lock", "server.db"})
        EXPECT_FALSE(QFileInfo(data.path(name)).permissions() & others) << name;

    const GameServer game({.folder = DataFolder().path("server")});
    guest->ask("DELETE", "/savegame?key=LocalData");
    guest->port = game.port();
    EXPECT_EQ(guest->ask("GET", "/savegame?key=LocalData").status, 200) << "two databases";
}

TEST(GameServerLifeTest, keepsAccountsSavesAndAddressFromStartToStart) {
    const QTemporaryDir folder;
    std::optional<Player> player;
    quint16 port;
    {
        const GameServer server({.folder = folder.path()});
        player.emplace(port = server.port());
        player->ask("POST", "/savegame", R"({"key":"LocalData","saveGame":{"a":1}})");
    }
    const GameServer server({.folder = folder.path()});
    EXPECT_EQ(server.port(), port);
    EXPECT_THAT(player->ask("GET", "/savegame?key=LocalData").body, Like(R"(*"saveGame":{"a":1}})"));
}

TEST(GameServerLifeTest, storesWhatArrivedWhenClientAndServerEnd) {
    const QTemporaryDir folder;
    std::optional<GameServer> server(std::in_place, GameServer::Settings{.folder = folder.path()});
    Player player(server->port());
    const QByteArray body = R"({"key":"LocalData","saveGame":")" + QByteArray(500'000, 'x') + R"("})";
    {
        QTcpSocket impatient;
        impatient.connectToHost("127.0.0.1", player.port);
        impatient.write("POST /savegame HTTP/1.1\r\nHost: localhost\r\nAuthorization: Bearer " + player.token +
                        "\r\nContent-Length: " + QByteArray::number(body.size()) + "\r\n\r\n" + body);
        while (impatient.bytesToWrite() && impatient.waitForBytesWritten()) {
        }
    }
    server.reset();
    server.emplace(GameServer::Settings{.folder = folder.path()});
    player.port = server->port();
    EXPECT_EQ(player.ask("GET", "/savegame?key=LocalData").status, 200);
}

TEST(GameServerLifeTest, keepsEveryAnsweredSaveWhenKilled) {
    const QTemporaryDir folder;
    std::optional<Player> player;
    int saved = 0;
    for (int life = 0; life < 5; ++life) {
        ServerProcess server(folder.path());
        if (!player) player.emplace(server.port);
        player->port = server.port;
        if (saved) {
            // The last one may have been stored without being answered.
            EXPECT_GE(player->ask("GET", "/savegame?key=LocalData").json()["saveGame"][0].toInt(), saved);
        }
        const QByteArray rest = ",\"" + QByteArray(100'000, 'x') + "\"]}";
        const auto save = [&](int number) {
            return player->ask("POST", "/savegame",
                               R"({"key":"LocalData","saveGame":[)" + QByteArray::number(number) + rest);
        };
        ASSERT_EQ(save(++saved).status, 200);
        server.killIn(std::chrono::milliseconds(20 + 17 * life));
        while (save(saved + 1).status == 200)
            ++saved;
    }
}

TEST(GameServerLifeTest, putsABrokenDatabaseAside) {
    const QTemporaryDir folder;
    QFile file(folder.filePath("server.db"));
    file.open(QIODevice::WriteOnly);
    file.write(QByteArray(10'000, 'x'));
    file.close();
    const GameServer server({.folder = folder.path()});
    EXPECT_FALSE(Player(server.port()).id.isEmpty());
    EXPECT_EQ(QDir(folder.path()).entryList({"server.db.broken-*"}).size(), 1);
}

TEST(GameServerLifeTest, saysWhenItCannotStart) {
    const QTemporaryDir folder;
    const GameServer first({.folder = folder.path()});
    const GameServer second({.folder = folder.path(), .port = first.port()});
    EXPECT_THROW(second.port(), std::exception);
    const GameServer homeless({.folder = "/dev/null/nowhere"});
    EXPECT_THROW(homeless.port(), std::exception);
}

}
}
