#pragma once

#include <chrono>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

namespace Quillmere {

struct HttpRequest {
    std::string method, target, authorization, body;
};

struct HttpAnswer {
    unsigned status;
    std::string json;
};

/// What a client may ask of the server, in bytes and in time.
struct HttpLimits {
    std::size_t header = 16 * 1024;
    std::size_t body = 32 * 1024 * 1024;
    std::size_t connections = 64;
    std::chrono::milliseconds firstByte{10'000};
    std::chrono::milliseconds request{30'000};
    /// Longer than clients keep an unused connection, so that none is closed under a request on its way.
    std::chrono::milliseconds idle{180'000};
    std::chrono::milliseconds farewell{2'000};
};

/// Answers HTTP requests on the loopback address, one after the other.
class HttpServer {
public:
    using Handler = std::function<HttpAnswer(const HttpRequest&)>;

    /// Listens at once; port 0 takes a free one. Throws when the port is taken.
    HttpServer(std::uint16_t port, HttpLimits limits, Handler handler);
    HttpServer(HttpServer&&) noexcept;
    ~HttpServer();

    std::uint16_t port() const;

    /// Serves on the calling thread until stop() is called, from any thread.
    void run();
    /// Requests that have begun to arrive are still answered.
    void stop();

private:
    struct Loop;
    std::unique_ptr<Loop> _loop;
};

}
