/*
 * Sends hand-written HTTP bytes to a real server on the loopback address and checks the raw
 * answers. The fixture starts a GameServer in a temporary folder with small size limits and short
 * time limits, so that each limit is reached quickly. Wire is the client: send() writes and
 * flushes, receive() takes bytes up to a marker or until the server closes. After hostile input
 * the tests ask for /time on a new connection, which shows that the server still serves others.
 */
#include "server/GameServer.h"

#include <QElapsedTimer>
#include <QTcpSocket>
#include <QTemporaryDir>
#include <gmock/gmock.h>
#include <random>

namespace Quillmere {
namespace {

using testing::HasSubstr;
using testing::StartsWith;

/// Talks to the server in plain bytes.
struct Wire {
    explicit Wire(quint16 port) {
        socket.connectToHost("127.0.0.1", port);
        socket.waitForConnected();
    }

    /// Requests name the server as their host, unless they name another.
    Wire& send(QByteArray bytes) {
        // Once the first version has matched, the text contains a host and the second pass does
        // nothing. The check is a plain substring search, so "X-Host: none" also counts as naming
        // a host, and that request goes out without one.
        for (const QByteArray version : {" HTTP/1.0\r\n", " HTTP/1.1\r\n"})
            if (!bytes.contains("Host: ")) bytes.replace(version, version + "Host: localhost\r\n");
        socket.write(bytes);
        // QTcpSocket only queues the bytes in write(), and no event loop runs here to send them.
        // The loop also ends when the connection breaks.
        while (socket.bytesToWrite() && socket.waitForBytesWritten()) {
        }
        return *this;
    }

    /// The received bytes up to the end of `last`, or until the server closes the connection.
    std::string receive(const QByteArray& last = {}) {
        // Without a marker this is never true, so reading goes on until the server closes or stays
        // silent for five seconds.
        const auto complete = [&] { return !last.isEmpty() && received.contains(last); };
        while (!complete() && socket.waitForReadyRead(5000))
            received += socket.readAll();
        // What came after the marker stays in `received` for the next call. This way two answers
        // that arrive together can be taken one by one.
        const qsizetype end = complete() ? received.indexOf(last) + last.size() : received.size();
        const std::string taken = received.first(end).toStdString();
        received.remove(0, end);
        return taken;
    }

    // Bytes that have arrived but have not been returned by receive() yet.
    QByteArray received;
    QTcpSocket socket;
};

struct HttpServerTest : testing::Test {
    // Declared before the server, which uses its path from the start and must be destroyed before
    // the folder is deleted.
    QTemporaryDir folder;
    // The time limits are far below the five seconds that receive() waits, so a dropped connection
    // shows as closed and not as a timeout of the test.
    GameServer server{{.folder = folder.path(),
                       .limits = {.header = 4096,
                                  .body = 1'000'000,
                                  .connections = 8,
                                  .firstByte = std::chrono::milliseconds(300),
                                  .request = std::chrono::milliseconds(500)}}};
    const quint16 port = server.port();

    void expectItAnswers() {
        // A new connection each time. The first closing brace ends the small JSON body, so there
        // is no need to wait until the server closes.
        EXPECT_THAT(Wire(port).send("GET /time HTTP/1.1\r\n\r\n").receive("}"), StartsWith("HTTP/1.1 200"));
    }
};

// Each case is sent on its own connection and compared with the start of the answer. An empty
// expectation matches whatever comes, as for the body that stops after 3 of 10 bytes; there it
// only matters that the server still answers afterwards.
TEST_F(HttpServerTest, refusesWhatIsBrokenOrTooLarge) {
    // Above the body limit of 1,000,000 bytes. Its first 9000 bytes are enough to exceed the
    // header limit of 4096.
    const QByteArray megabytes(3'000'000, 'x');
    // Login bodies have a lower limit than the general one: 4000 bytes are read and found to be
    // bad, 9000 are refused. The chunk size 2dc6c0 is 3,000,000 in hexadecimal. Bytes that contain
    // a zero need an explicit length, or they would end there. Many cases use HTTP/1.0 because the
    // server then closes after its answer, so that receive() returns at once.
    const struct {
        QByteArray sent;
        const char* answer;
    } cases[] = {
        {"GARBAGE\r\n\r\n", "HTTP/1.1 400"},
        {QByteArray("\x16\x03\x01\x02\x00\x01\x00", 7), "HTTP/1.1 400"},
        {"GET /time HTTP/9.9\r\n\r\n", "HTTP/1.1 400"},
        {"POST /savegame HTTP/1.1\r\nContent-Length: -1\r\n\r\n", "HTTP/1.1 400"},
        {"POST /savegame HTTP/1.1\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\nab", "HTTP/1.1 400"},
        {"POST /user/login HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\nzz\r\n", "HTTP/1.1 400"},
        {"GET /time HTTP/1.1\r\nX: " + megabytes.first(9000) + "\r\n\r\n", "HTTP/1.1 413"},
        {"GET /" + megabytes.first(9000) + " HTTP/1.1\r\n\r\n", "HTTP/1.1 413"},
        {"POST /savegame HTTP/1.1\r\nContent-Length: 3000000\r\n\r\n" + megabytes, "HTTP/1.1 413"},
        {"POST /user/login HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n2dc6c0\r\n" + megabytes, "HTTP/1.1 413"},
        {"POST /user/login HTTP/1.1\r\nConnection: close\r\nContent-Length: 4000\r\n\r\n" + QByteArray(4000, '['),
         "HTTP/1.1 400"},
        // These requests must be refused before their body has arrived.
        {"POST /user/login HTTP/1.1\r\nContent-Length: 9000\r\n\r\n", "HTTP/1.1 413"},
        {"POST /savegame HTTP/1.1\r\nContent-Length: 9000\r\n\r\n", "HTTP/1.1 401"},
        {"POST /nowhere HTTP/1.1\r\nContent-Length: 9000\r\n\r\n", "HTTP/1.1 404"},
        {"POST /user/login HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n1;" + megabytes, "HTTP/1.1 413"},
        {"GET /time HTTP/1.0\r\nHost: page.example\r\n\r\n", "HTTP/1.1 403"},
        {"GET /time HTTP/1.0\r\nX-Host: none\r\n\r\n", "HTTP/1.1 403"},
        {"GET /time HTTP/1.0\r\nOrigin: http://page.example\r\n\r\n", "HTTP/1.1 403"},
        {"GET /time HTTP/1.0\r\nOrigin: http://localhost:1\r\n\r\n", "HTTP/1.1 403"},
        {"GET /time HTTP/1.0\r\nOrigin: null\r\n\r\n", "HTTP/1.1 403"},
        {"GET /time HTTP/1.0\r\nReferer: http://page.example/\r\n\r\n", "HTTP/1.1 403"},
        {"GET /time HTTP/1.0\r\nSec-Fetch-Site: cross-site\r\n\r\n", "HTTP/1.1 403"},
        {"GET /time HTTP/1.0\r\nSec-Fetch-Site: none\r\n\r\n", "HTTP/1.1 200"},
        {"GET /time HTTP/1.0\r\norigin: http://localhost:" + QByteArray::number(port) + "\r\n\r\n", "HTTP/1.1 200"},
        {"GET /%00%ff/..//?%zz&&=&key=%00 HTTP/1.1\r\nConnection: close\r\n\r\n", "HTTP/1.1 404"},
        {"HEAD /time HTTP/1.1\r\n\r\n", "HTTP/1.1 404"},
        {"GET /socket.io/ HTTP/1.1\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n\r\n\x80\5later\1\5first",
         "HTTP/1.1 401"},
        {"POST /user/login HTTP/1.1\r\nContent-Length: 10\r\n\r\nabc", ""},
    };
    for (const auto& hostile : cases) {
        // Shortened, as some requests are megabytes long and would fill the log.
        SCOPED_TRACE(hostile.sent.first(qMin(60, int(hostile.sent.size()))).toStdString());
        EXPECT_THAT(Wire(port).send(hostile.sent).receive(), StartsWith(hostile.answer));
        expectItAnswers();
    }
}

TEST_F(HttpServerTest, survivesRandomBytes) {
    // The fixed seed gives the same requests on each run, so a failure can be repeated.
    std::mt19937 random(7);
    const QByteArray request =
        "POST /user/login HTTP/1.1\r\nContent-Length: 26\r\n\r\n{\"userId\":\"1\",\"pin\":\"2345\"}";
    for (int i = 0; i < 300; ++i) {
        QByteArray bytes = request;
        // Runs down to 0 inclusive, so one to six bytes are overwritten: a remainder of 3 changes
        // four, though two changes may hit the same place.
        for (int change = random() % 6; change >= 0; --change)
            bytes[random() % bytes.size()] = char(random());
        // The length is below the full size, so at least the last byte is cut off, and it may be
        // 0. The temporary Wire disconnects right after sending, so the server also meets clients
        // that leave without reading.
        Wire(port).send(bytes.first(random() % bytes.size()));
    }
    expectItAnswers();
}

TEST_F(HttpServerTest, isNotLockedUpByThoseWhoOnlyConnectOrDawdle) {
    // Holds the connections open. They are 30 where the limit is 8, so the server has to make room
    // for the next caller.
    std::vector<std::unique_ptr<Wire>> silent;
    for (int i = 0; i < 30; ++i)
        silent.push_back(std::make_unique<Wire>(port));
    expectItAnswers();

    Wire slow(port);
    QElapsedTimer time;
    time.start();
    // One byte about every 50 milliseconds keeps the connection busy and stays far below the
    // header limit, so that the time for the whole request, 500 milliseconds, has to end it. The
    // bound of 5000 ends the test if the server never closes.
    while (slow.socket.state() == QTcpSocket::ConnectedState && time.elapsed() < 5000) {
        slow.send("G");
        // Besides pausing, this lets the socket notice that the server has closed, since no event
        // loop does it.
        slow.socket.waitForReadyRead(50);
    }
    // Generous for slow machines, yet below the bound of the loop, so a connection that was never
    // closed fails here.
    EXPECT_LT(time.elapsed(), 3000);
    // A client that sends nothing gets no answer, not even an error.
    EXPECT_EQ(Wire(port).receive(), "");
}

TEST_F(HttpServerTest, speaksTheHttpThatClientsSpeak) {
    Wire wire(port);
    const QByteArray get = "GET /time HTTP/1.1\r\n\r\n";
    // Both requests go out together. The first receive() stops at the end of the first answer, and
    // the next one must begin exactly with the second.
    EXPECT_THAT(wire.send(get + get).receive("}"), HasSubstr("application/json"));
    EXPECT_THAT(wire.receive("}"), StartsWith("HTTP/1.1 200"));
    // The body is held back until the server asks for it with status 100. The final answer follows
    // on the same connection, which a 401 does not close.
    wire.send("POST /user/login HTTP/1.1\r\nExpect: 100-continue\r\nContent-Length: 2\r\n\r\n");
    EXPECT_EQ(wire.receive("\r\n\r\n"), "HTTP/1.1 100 Continue\r\n\r\n");
    EXPECT_THAT(wire.send("{}").receive("}"), StartsWith("HTTP/1.1 401"));
    // The body {} arrives as two chunks of one byte each; the chunk of size 0 ends it.
    wire.send("POST /user/login HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n1\r\n{\r\n1\r\n}\r\n0\r\n\r\n");
    EXPECT_THAT(wire.receive("}"), StartsWith("HTTP/1.1 401"));
    EXPECT_THAT(Wire(port).send("GET /time HTTP/1.0\r\n\r\n").receive(), HasSubstr("Connection: close"));
}

}
}
