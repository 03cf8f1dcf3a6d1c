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
    /// The client's address as the proxy reports it; of an IPv6 address only the first half, which identifies a
    /// household. Empty without a proxy.
    QByteArray sender() const;
};

struct HttpAnswer {
    unsigned status = 200;
    QByteArray body;
    QByteArray contentType = "application/json";
    /// When set, the connection is upgraded to a WebSocket with this session, and the rest of the answer is not sent.
    std::shared_ptr<WebSocketSession> session = {};
};

/// Thrown to refuse a request: its changes are rolled back, and the client gets the status and the text.
struct Refusal : std::runtime_error {
    Refusal(unsigned status, const char* text) : std::runtime_error(text), status(status) {}

    const unsigned status;
};

/// The result of checking a request's head, before its body is read.
struct Admission {
    std::size_t largestBody;
    /// The account or address of the caller. When the server is overloaded, the callers with the most connections or
    /// memory are dropped first.
    QByteArray caller;
};

/// The application behind an HttpServer. Both functions may throw a Refusal; any other exception gives status 500.
class HttpService {
public:
    virtual Admission admit(const HttpRequest& head) = 0;
    virtual HttpAnswer answer(const HttpRequest& request) = 0;

protected:
    ~HttpService() = default;
};

/// The limits for clients, in bytes and in time.
struct HttpLimits {
    std::size_t header = 16 * 1024;
    std::size_t body = 4 * 1024 * 1024;
    /// The total size of all bodies that are being received or sent.
    std::size_t allBodies = 80 * 1024 * 1024;
    std::size_t connections = 400;
    /// WebSockets, beside the connections. Together they stay below the 1024 files that a process may usually open.
    std::size_t sockets = 560;
    /// Enough for a few devices. With more sockets the oldest is closed, which may be left over from a device that has
    /// lost its network.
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
    /// Runs the work on the serving thread, between two requests. May be called from any thread.
    void post(std::function<void()> work);
    /// Stops serving. Requests that have begun to arrive are still answered.
    void stop();

private:
    struct Loop;
    std::unique_ptr<Loop> _loop;
};

}
