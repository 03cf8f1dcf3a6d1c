/*
 * Runs the client against a real WebSocket server on the local host. The fixture writes the
 * client's events to `told` and the frames that reach the server to `heard`, and the tests compare
 * both lists in order. Tests steer the server by changing `greeting` and `welcome` between
 * attempts.
 */
#include "engine/network/SocketIOClient.h"

#include "engine/testing/ComesTrue.h"

#include <QWebSocket>
#include <QWebSocketServer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// The server says `greeting` to each new socket, and `welcome` to its request for the namespace.
struct SocketIOClientTest : testing::Test, Listener {
    SocketIOClientTest() {
        server.listen(QHostAddress::LocalHost);
        QObject::connect(&server, &QWebSocketServer::newConnection, [this] { serve(server.nextPendingConnection()); });
        client.connected.add(*this, [this] { told << "connect"; });
        client.disconnected.add(*this, [this] { told << "disconnect"; });
        client.failed.add(*this, [this](const QString& reason) { told << "error " + reason; });
        client.received.add(*this, [this](const SocketIO::Event& event) { told << SocketIO::frameOf(event); });
    }

    void serve(QWebSocket* socket) {
        sockets << socket;
        QObject::connect(socket, &QWebSocket::textMessageReceived, [this, socket](const QString& frame) {
            heard << frame;
            // Reads `welcome` when the request comes, so a changed text counts from the next
            // request on.
            if (frame == "40") socket->sendTextMessage(welcome);
        });
        socket->sendTextMessage(greeting);
    }
    void open() { client.open(QString("http://127.0.0.1:%1/socket.io/").arg(server.serverPort())); }
    static QStringList first(int count, const QStringList& list) {
        // The list is a reference and grows while this waits. If too little arrives, the shorter
        // result fails the comparison.
        comesTrue([&] { return list.size() >= count; });
        return list.mid(0, count);
    }

    QString greeting = R"(0{"sid":"a"})", welcome = R"(40{"sid":"b"})";
    QList<QWebSocket*> sockets;
    QStringList told, heard;
    QWebSocketServer server{"", QWebSocketServer::NonSecureMode};
    // Declared after the lists that its listeners fill, so it is destroyed before them. With the
    // usual randomisation the first wait is 10 to 30 ms.
    SocketIOClient client{{.firstDelay = std::chrono::milliseconds(20), .authorization = [] { return "Bearer x"; }}};
};

TEST_F(SocketIOClientTest, speaksTheProtocolOnOneSocket) {
    open();
    // Replaces the first call before its attempt has begun, hence the single socket below.
    open();
    ASSERT_EQ(first(1, told), QStringList{"connect"});
    ASSERT_EQ(sockets.size(), 1);
    EXPECT_EQ(sockets[0]->requestUrl().query(), "EIO=4&transport=websocket");
    EXPECT_EQ(sockets[0]->request().rawHeader("Authorization"), "Bearer x");

    // Only the first and the last have an effect: the ping is answered with "3", and the event
    // arrives without its acknowledgement number 7. The others are broken, nameless, of another
    // namespace or a repeated welcome.
    for (const char* frame : {"2", "42{", "42[]", R"(42/other,["no"])", "40", R"(427["info",{"a":1}])"})
        sockets[0]->sendTextMessage(frame);
    first(2, told);
    client.send({"join", {"x"}});
    client.close();
    EXPECT_EQ(told, QStringList({"connect", R"(42["info",{"a":1}])", "disconnect"}));
    EXPECT_EQ(first(4, heard), QStringList({"40", "3", R"(42["join","x"])", "41"}));
}

TEST_F(SocketIOClientTest, comesBackAfterARefusalABreakAndSilence) {
    const QString accepting = std::exchange(welcome, R"(44{"message":"full"})");
    open();
    first(1, told);
    welcome = accepting;
    first(2, told);
    // Allows 50 + 50 = 100 ms of silence on later sockets. This server never pings, so the
    // connection after the abort breaks by itself, which gives the second "disconnect".
    greeting = R"(0{"pingInterval":50,"pingTimeout":50})";
    sockets.last()->abort();
    EXPECT_EQ(first(6, told), QStringList({"error full", "connect", "disconnect", "connect", "disconnect", "connect"}));
}

}
}
