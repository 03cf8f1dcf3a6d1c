#pragma once

#include <QByteArray>
#include <chrono>
#include <functional>
#include <memory>
#include <stdexcept>
#include <vector>

namespace Quillmere {

class WebSocketSession;

struct HttpRequest {
    QByteArray method, target;
    std::vector<std::pair<QByteArray, QByteArray>> headers;
    QByteArray body;

    /// Empty when the request has none. Upper and lower case are the same in a name.
    QByteArray header(QByteArrayView name) const;
    /// The network address from which a proxy got the request; of the longer ones the half that a household has for
    /// itself. Empty when no proxy names it.
    QByteArray sender() const;
};

struct HttpAnswer {
    unsigned status = 200;
    QByteArray body;
    QByteArray contentType = "application/json";
    /// With it, the connection is upgraded to a WebSocket, and the rest of the answer is not sent.
    std::shared_ptr<WebSocketSession> session = {};
};

/// Ends a request: everything it did is undone, and the client gets the status and the text.
struct Refusal : std::runtime_error {
    Refusal(unsigned status, const char* text) : std::runtime_error(text), status(status) {}

    const unsigned status;
};

/// What a service says to a request before its body is read.
struct Admission {
    std::size_t largestBody;
    /// Who asks. When the server has too much on its hands, those who take up most of it give way first.
    QByteArray caller;
};

/// What stands behind an HttpServer. Both operations may throw a Refusal; any other exception gives status 500.
class HttpService {
public:
    virtual Admission admit(const HttpRequest& head) = 0;
    virtual HttpAnswer answer(const HttpRequest& request) = 0;

protected:
    ~HttpService() = default;
};

/// What clients may ask of the server, in bytes and in time.
struct HttpLimits {
    std::size_t header = 16 * 1024;
    std::size_t body = 4 * 1024 * 1024;
    /// All bodies on their way in or out, together.
    std::size_t allBodies = 80 * 1024 * 1024;
    std::size_t connections = 400;
    /// WebSockets, beside the connections. Together they stay below the 1024 files that a process may usually open.
    std::size_t sockets = 560;
    /// A few devices. Above it the oldest socket is closed, which a device without a network leaves behind.
    std::size_t socketsOfOneCaller = 4;
    std::chrono::milliseconds firstByte{10'000};
    std::chrono::milliseconds request{30'000};
    /// Longer than clients keep an unused connection, so that none is closed under a request on its way.
    std::chrono::milliseconds idle{180'000};
    std::chrono::milliseconds farewell{2'000};
};

/// Answers HTTP requests on the loopback address, one after the other.
class HttpServer {
public:
    /// Listens at once; port 0 takes a free one. Throws when the port is taken.
    HttpServer(std::uint16_t port, HttpLimits limits, HttpService& service);
    HttpServer(HttpServer&&) noexcept;
    ~HttpServer();

    std::uint16_t port() const;

    /// Serves on the calling thread until stop() is called, from any thread.
    void run();
    /// Lets the serving thread do the work between two requests. For any thread.
    void post(std::function<void()> work);
    /// Requests that have begun to arrive are still answered.
    void stop();

private:
    struct Loop;
    std::unique_ptr<Loop> _loop;
};

}
