#include "engine/network/HttpClient.h"
#include "engine/testing/ResultOf.h"
#include "server/GameServer.h"

#include <QElapsedTimer>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTemporaryDir>
#include <QTimer>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using std::chrono::milliseconds;
using testing::HasSubstr;

QString address(quint16 port, const QString& path = "/") {
    return QStringLiteral("http://127.0.0.1:%1%2").arg(port).arg(path);
}

TEST(HttpClientTest, handsOnWhatTheServerAnswers) {
    const QTemporaryDir folder;
    const GameServer server({.folder = folder.path()});
    HttpClient client;
    const auto time = client.ask({address(server.port(), "/time")});
    const auto missing = client.ask({address(server.port(), "/savegame?key=SECRET")});
    const auto account = client.ask({address(server.port(), "/user/create"), "PUT", "PUT"});
    EXPECT_FALSE(time.isDone());

    EXPECT_EQ(resultOf(time).status, 200);
    EXPECT_TRUE(resultOf(time).ok());
    EXPECT_THAT(resultOf(account).body.toStdString(), HasSubstr("token"));
    EXPECT_EQ(resultOf(missing).status, 401);
    EXPECT_EQ(resultOf(missing).error, "401 Unauthorized");
    EXPECT_THAT(resultOf(missing).body.toStdString(), HasSubstr(R"("success":false)"));
    EXPECT_EQ(client.askAndWait({address(server.port(), "/time")}).status, 200);
}

/// Sends a text to everyone who asks, then more of it every 20 ms.
struct OddServer : QTcpServer {
    OddServer(QByteArray first, QByteArray more) {
        listen(QHostAddress::LocalHost);
        connect(this, &QTcpServer::newConnection, [=, this] {
            QTcpSocket* socket = nextPendingConnection();
            connect(socket, &QTcpSocket::readyRead, socket, [=] {
                socket->write(first);
                if (more.isEmpty()) return socket->disconnectFromHost();
                auto* timer = new QTimer(socket);
                connect(timer, &QTimer::timeout, socket, [=] { socket->write(more); });
                timer->start(20);
            });
        });
    }
};

TEST(HttpClientTest, answersOnceWhateverTheServerDoes) {
    const QByteArray begun = "HTTP/1.1 200 OK\r\nContent-Length: 100000\r\n\r\n";
    const struct {
        const char* what;
        QByteArray first, more;
        const char* error;
    } cases[] = {
        {"silent", "", " ", "The server did not answer in time."},
        {"endless", begun, "x", "The server did not answer in time."},
        {"broken off", begun + "half", "", ""},
        {"gone", "", "", ""},
        {"too large", begun + QByteArray(5000, 'x'), "x", "The answer is too large."},
    };
    HttpClient client;
    for (const auto& odd : cases) {
        SCOPED_TRACE(odd.what);
        const OddServer server(odd.first, odd.more);
        const auto answer =
            client.ask({.url = address(server.serverPort()), .timeout = milliseconds(200), .largestAnswer = 4000});
        const auto result = resultOf(answer);
        EXPECT_EQ(result.status, 0);
        EXPECT_FALSE(result.ok());
        EXPECT_THAT(result.error.toStdString(), HasSubstr(odd.error));
    }
}

TEST(HttpClientTest, refusesWhatIsNoWebAddress) {
    HttpClient client;
    for (const char* url :
         {"file:///etc/hostname", "ftp://localhost/x", "qrc:/Fernhallow/content/config.json", "", "x"}) {
        EXPECT_EQ(resultOf(client.ask({url})).error, "Only http and https are served.") << url;
    }
}

TEST(HttpClientTest, waitsNoLongerThanAsked) {
    // The connection is accepted, but nobody ever reads from it.
    QTcpServer deaf;
    deaf.listen(QHostAddress::LocalHost);
    HttpClient client;
    QElapsedTimer time;
    time.start();
    EXPECT_EQ(client.askAndWait({.url = address(deaf.serverPort()), .timeout = milliseconds(200)}).status, 0);
    EXPECT_LT(time.elapsed(), 2000);
}

TEST(HttpClientTest, mayEndWhileRequestsAreUnderWay) {
    QTcpServer deaf;
    deaf.listen(QHostAddress::LocalHost);
    std::optional<HttpClient> client(std::in_place);
    const auto answer = client->ask({address(deaf.serverPort())});
    client.reset();
    QCoreApplication::processEvents();
    EXPECT_FALSE(answer.isDone());
}

}
}
