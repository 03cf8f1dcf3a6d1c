/*
 * Tests the chat from outside: each test runs a whole GameServer on a temporary folder and talks
 * to it through ChatWire clients. Settings must be changed before start(), which builds the server
 * from them; inside() gives access to the state of the running server. To show that something was
 * dropped, the tests send a message or a ping after it and expect that answer next, for silence
 * itself cannot be waited for.
 */
#include "server/ChatRooms.h"
#include "server/testing/ChatWire.h"

#include <QTemporaryDir>
#include <deque>
#include <gmock/gmock.h>
#include <random>

namespace Quillmere {
namespace {

using namespace std::chrono_literals;

// Holds one server at a time. The folder is declared first, so it is destroyed last and outlives
// the server that stores its data there.
struct ChatRoomsTest : testing::Test {
    void start() { server.emplace(settings); }
    // Must satisfy ChatRooms::isAllowed, or the server drops it without an answer. The default
    // timestamp has a fraction to show that it survives the way through the server.
    static ChatMessageRecord greeting(const QString& account, double timestamp = 1546300800123.5) {
        return {account,  "account.wheel.names.1;account.wheel.surnames.9", "profil-kreis-1", "fhb", "chat.message.1",
                timestamp};
    }
    int stored() {
        int count = 0;
        server->inside(
            [&](const ServerState& state) { count = int(state.database.run("SELECT 1 FROM chatMessages").size()); });
        return count;
    }
    void expectItServes() {
        // A new account each time, so that the limits used up by earlier players do not matter.
        const QString account = "honest" + QString::number(++honestPlayers);
        ChatWire honest(*server, account);
        honest.say(greeting(account));
        EXPECT_TRUE(honest.nextMessage().contains(account.toUtf8()));
    }

    QTemporaryDir folder;
    GameServer::Settings settings{.folder = folder.path()};
    std::optional<GameServer> server;
    int honestPlayers = 0;
};

TEST_F(ChatRoomsTest, speaksSocketIO) {
    start();
    // Given a port and a token, the wire leaves the handshake to the test; given the server, as
    // for ben below, it has already joined a room.
    ChatWire ann(server->port(), ChatWire::tokenOf(*server, "1"));
    EXPECT_THAT(ann.next().toStdString(),
                testing::MatchesRegex(R"(0\{"maxPayload":16384,"pingInterval":25000,)"
                                      R"("pingTimeout":20000,"sid":"\w+","upgrades":\[\]\})"));
    ann.send("40/other,");
    EXPECT_EQ(ann.next(), R"(44/other,{"message":"Invalid namespace"})");
    ann.send("40");
    EXPECT_TRUE(ann.next().startsWith(R"(40{"sid":")"));
    // In Engine.IO "2" is a ping and "3" the pong.
    ann.send("2");
    EXPECT_EQ(ann.next(), "3");
    // The record is a JSON text inside the JSON array, hence the escaped quotes.
    ann.send(R"(42["join","{\"name\":\"fhb\",\"#type\":\"Chat+ChatRoom\"}"])");
    EXPECT_EQ(ann.next(), R"(42["info",{"userCount":1}])");

    ChatWire ben(*server, "2"), elsewhere(*server, "3", "other");
    EXPECT_EQ(ann.next(), R"(42["info",{"userCount":2}])");
    ann.say(greeting("1"));
    for (ChatWire* member : {&ann, &ben})
        EXPECT_EQ(
            member->next(),
            R"(42["message",{"message":"chat.message.1","room":{"name":"fhb"},"timestamp":1546300800123.5,)"
            R"("user":{"imageURL":"profil-kreis-1","userID":"1","userName":"account.wheel.names.1;account.wheel.surnames.9"}}])");
    // The pong is the next thing this player reads, so nothing from the other room arrived before
    // it.
    elsewhere.send("2");
    EXPECT_EQ(elsewhere.next(), "3");
    // Leaves the Socket.IO namespace, after which the server no longer counts ben.
    ben.send("41");
    EXPECT_EQ(ann.next(), R"(42["info",{"userCount":1}])");
}

TEST_F(ChatRoomsTest, upgradesOnlyPlayersAndOnlySoMany) {
    settings.limits.sockets = 3;
    settings.limits.connections = 2;
    start();
    const QByteArray token = ChatWire::tokenOf(*server, "1");
    // These four refusals come first to show that they take up none of the three sockets allowed.
    EXPECT_EQ(ChatWire(server->port(), "").status, 401);
    EXPECT_EQ(ChatWire(server->port(), token + "x").status, 401);
    EXPECT_EQ(ChatWire(server->port(), token, "?EIO=3&transport=websocket").status, 400);
    EXPECT_EQ(ChatWire(server->port(), token, "?EIO=4&transport=polling").status, 400);

    ChatWire first(*server, "1"), second(*server, "2"), third(*server, "3");
    // The token is valid, so the refusal is due to the number of sockets alone.
    EXPECT_EQ(ChatWire(server->port(), token).status, 503);
    first.say(greeting("1"));
    EXPECT_TRUE(first.nextMessage().startsWith("42")) << "sockets do not count as connections";
}

TEST_F(ChatRoomsTest, aFewSocketsOfAPlayerStayOpen) {
    start();
    ChatWire witness(*server, "2");
    std::deque<ChatWire> sockets;
    // Of six sockets the two oldest are closed, and four remain.
    for (int i = 0; i < 6; ++i)
        sockets.emplace_back(*server, "1");
    EXPECT_EQ(sockets[0].skipTo("never"), "closed");
    EXPECT_EQ(sockets[1].skipTo("never"), "closed");
    // Another account speaks, and its message must reach each socket that is still open.
    witness.say(greeting("2"));
    for (int i = 2; i < 6; ++i)
        EXPECT_TRUE(sockets[i].nextMessage().startsWith("42")) << i;
}

TEST_F(ChatRoomsTest, passesOnOnlyWhatAPlayerMaySay) {
    // The cases send 20 messages from one account, which must not run into the rate limit.
    settings.chat.messages.burst = 100;
    start();
    using Message = ChatMessageRecord;
    const std::pair<bool, void (*)(Message&)> cases[] = {
        {true, [](Message& sent) { sent.message = "emoji-heart"; }},
        {true, [](Message& sent) { sent.imageURL = ""; }},
        {true, [](Message& sent) { sent.userName = ""; }},
        {false, [](Message& sent) { sent.account = "2"; }},
        {false, [](Message& sent) { sent.room = "other"; }},
        {false, [](Message& sent) { sent.message = "Buy gold here"; }},
        {false, [](Message& sent) { sent.imageURL = "http://127.0.0.1/spy.png"; }},
        {false, [](Message& sent) { sent.userName = "Buy gold here"; }},
        {false, [](Message& sent) { sent.userName = "account.wheel.names.1;Buy gold here"; }},
        {false, [](Message& sent) { sent.timestamp = 1e300; }},
    };
    ChatWire ann(*server, "1"), ben(*server, "2");
    int expected = 0;
    // Each case is followed by a valid message with timestamp 7. If the changed message is
    // refused, that one is the next ben reads; if it passes, ben reads the changed one first.
    for (const auto& [passes, change] : cases) {
        Message message = greeting("1");
        change(message);
        ann.say(message);
        ann.say(greeting("1", 7));
        if (passes) ben.nextMessage();
        EXPECT_TRUE(ben.nextMessage().contains("\"timestamp\":7,")) << expected;
        // A message is stored before it is passed on, so the rows can be counted as soon as ben
        // has read it. A passing case adds two rows and a refused one adds one: 3 * 2 + 7 = 13 at
        // the end.
        EXPECT_EQ(stored(), expected += 1 + passes);
    }
}

TEST_F(ChatRoomsTest, knowsThePhrasesOfAPushedConfiguration) {
    const QByteArray pushed = R"({"chatConfig": {"messages": ["chat.message.new"]}})";
    ChatMessageRecord phrase = greeting("1");
    phrase.message = "chat.message.new";
    start();
    // Does both steps of a push: the row is for the next start, and the call is for the running
    // server.
    server->inside([&](const ServerState& state) {
        state.database.run("INSERT INTO configurations (version, document) VALUES ('9.9.9', ?)", {pushed});
        state.chat.allowPhrasesOf(pushed);
    });
    // The first run relies on allowPhrasesOf, the second on the row that the new server reads in
    // the constructor of ChatRooms.
    for (int run = 0; run < 2; ++run) {
        ChatWire ann(*server, "1");
        ann.say(phrase);
        EXPECT_TRUE(ann.nextMessage().contains("chat.message.new")) << (run ? "after a restart" : "at once");
        server.reset();
        start();
    }
}

TEST_F(ChatRoomsTest, limitsThePlayersMessagesOverAllConnections) {
    // An interval of an hour restores nothing during the test, so exactly the burst of three gets
    // through.
    settings.chat.messages = {3, 1h};
    start();
    for (int connection = 0; connection < 2; ++connection) {
        ChatWire ann(*server, "1");
        for (int i = 0; i < 10; ++i)
            ann.say(greeting("1", i));
        // The pong shows that the server has handled all ten messages before the connection ends.
        ann.send("2");
        ann.skipTo("3");
    }
    EXPECT_EQ(stored(), 3);
}

TEST_F(ChatRoomsTest, keepsTheLastTenThousandMessages) {
    start();
    ChatWire ann(*server, "1");
    // Fills in 9999 messages with the timestamps 1 to 9999. The first greeting makes it 10,000,
    // the second pushes out 1 and the third 2, so the oldest left is 3.
    server->inside([&](const ServerState& state) {
        state.database.run("WITH RECURSIVE numbers (n) AS (VALUES (1) UNION ALL SELECT n + 1 FROM numbers LIMIT 9999) "
                           "INSERT INTO chatMessages (account, room, message, timestamp) "
                           "SELECT '1', 'fhb', 'chat.message.1', n FROM numbers");
    });
    for (int i = 0; i < 3; ++i) {
        ann.say(greeting("1"));
        ann.nextMessage();
        EXPECT_EQ(stored(), 10'000);
    }
    server->inside([&](const ServerState& state) {
        EXPECT_EQ(state.database.run("SELECT min(timestamp) FROM chatMessages").first().value(0), 3);
    });
}

TEST_F(ChatRoomsTest, ignoresNonsenseAndHangsUpOnBrokenFramesAndFloods) {
    // Keeps the allowance of frames from refilling, so the flood below does not depend on how fast
    // the test runs.
    settings.chat.frames.interval = 1h;
    start();
    ChatWire babbler(*server, "1");
    for (const QByteArray& nonsense :
         QByteArrayList{"", "4", "42", "42[]", "42[7]", "42[\"join\"]", "42[\"message\",{}]", "451-[]", "9",
                        "42" + QByteArray(10'000, '[')})
        babbler.send(nonsense);
    // Sent as a binary frame, which the server must ignore; as a text it would leave the
    // namespace.
    babbler.send("41", 0x82);
    babbler.send("2");
    // The pong comes next, so the nonsense neither closed the socket nor drew an answer.
    EXPECT_EQ(babbler.next(), "3");

    // The second argument of send is the first byte of the frame: 0x80 marks the last fragment,
    // and the low four bits give the kind, where 0 continues a message, 1 is text, 2 is binary and
    // 5 is reserved. The terabyte is a header without its payload, so the server must refuse the
    // announced length without waiting for the data. The frame of 20,000 bytes exceeds the
    // maxPayload of 16,384 from the handshake.
    const std::pair<const char*, void (*)(ChatWire&)> offences[] = {
        {"a continuation of nothing", [](ChatWire& wire) { wire.send("later", 0x80); }},
        {"a text within a text", [](ChatWire& wire) { wire.send("4", 0x01), wire.send("2"); }},
        {"an unknown kind", [](ChatWire& wire) { wire.send("2", 0x85); }},
        {"no UTF-8", [](ChatWire& wire) { wire.send("\xff\xfe"); }},
        {"no mask",
         [](ChatWire& wire) {
             // The literal is split because "\x012" would be read as one escape.
             wire.sendBytes("\x81\x01"
                            "2");
         }},
        {"a terabyte", [](ChatWire& wire) { wire.sendBytes(QByteArray::fromHex("81ff000001000000000000000000")); }},
        {"a frame that no message needs", [](ChatWire& wire) { wire.send(QByteArray(20'000, '[')); }},
        {"a flood",
         [](ChatWire& wire) {
             for (int i = 0; i < 200; ++i)
                 wire.send("3");
         }},
    };
    for (const auto& [name, commit] : offences) {
        SCOPED_TRACE(name);
        ChatWire offender(*server, "1");
        commit(offender);
        EXPECT_EQ(offender.nextMessage(), "closed");
        // An offence may end its own connection, but not disturb other players.
        expectItServes();
    }

    // The fixed seed gives the same bytes in each run. What happens to these sockets is not
    // checked, only that the server still serves afterwards.
    std::mt19937 random(7);
    for (int i = 0; i < 100; ++i) {
        QByteArray bytes(random() % 200, 0);
        std::ranges::generate(bytes, [&] { return char(random()); });
        ChatWire(*server, "1").sendBytes(bytes);
    }
    expectItServes();
}

TEST_F(ChatRoomsTest, hangsUpOnThoseWhoFallSilent) {
    settings.chat.pingInterval = 500ms;
    settings.chat.pingTimeout = 1s;
    start();
    ChatWire neverConnects(server->port(), ChatWire::tokenOf(*server, "1")), player(*server, "2");
    // Three answered pings take longer than the timeout of one second, so it is the answers that
    // keep the player connected. Then it falls silent, as the other wire has been from the start.
    for (int beat = 0; beat < 3; ++beat) {
        EXPECT_EQ(player.next(), "2");
        player.send("3");
    }
    EXPECT_EQ(player.nextMessage(), "closed");
    EXPECT_EQ(neverConnects.nextMessage(), "closed");
}

TEST_F(ChatRoomsTest, hangsUpOnWhoDoesNotRead) {
    // Without this the many frames would count as a flood, and the socket would be closed for the
    // wrong reason.
    settings.chat.frames.burst = 1'000'000;
    start();
    ChatWire deaf(*server, "1"), witness(*server, "2");
    deaf.stopReading();
    // The server's refusal of a namespace repeats its long name, so these requests fill the unread answers.
    for (int i = 0; i < 1600; ++i)
        deaf.send("40/" + QByteArray(15'000, 'x'));
    // The deaf player cannot report its own end, so the witness does: the count falls from 2 to 1
    // when the server gives up on about 24 MB of unread answers.
    EXPECT_EQ(witness.next(), R"(42["info",{"userCount":1}])");
}

}
}
