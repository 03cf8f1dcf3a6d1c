// Boost.Beast takes long to compile: this is the one file that includes it.
#include "server/HttpServer.h"

#include <array>
#include <boost/asio/as_tuple.hpp>
#include <boost/asio/awaitable.hpp>
#include <boost/asio/co_spawn.hpp>
#include <boost/asio/detached.hpp>
#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/post.hpp>
#include <boost/asio/steady_timer.hpp>
#include <boost/asio/use_awaitable.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/core/tcp_stream.hpp>
#include <boost/beast/http.hpp>
#include <list>

namespace Quillmere {

namespace asio = boost::asio;
namespace http = boost::beast::http;
using asio::ip::tcp;
using boost::beast::error_code;

namespace {

constexpr auto awaited = asio::as_tuple(asio::use_awaitable);

using Parser = http::request_parser<http::string_body>;

bool tooLarge(error_code error) {
    return error == http::error::header_limit || error == http::error::body_limit ||
           error == http::error::buffer_overflow;
}

/// Whether the client sent something that is no HTTP, rather than nothing or only a part.
bool malformed(error_code error) {
    return error.category() == make_error_code(http::error::bad_method).category() &&
           error != http::error::end_of_stream && error != http::error::partial_message;
}

}

struct HttpServer::Loop {
    struct Connection {
        boost::beast::tcp_stream stream;
        bool idle = true;
    };
    /// In the order of their last request.
    using Connections = std::list<Connection>;

    HttpLimits limits;
    Handler handler;
    Connections connections;
    bool stopping = false;
    asio::io_context context{1};
    tcp::acceptor acceptor;

    Loop(std::uint16_t port, HttpLimits limits, Handler handler)
        : limits(limits), handler(std::move(handler)), acceptor(context, {asio::ip::address_v4::loopback(), port}) {}

    asio::awaitable<void> accept() {
        while (!stopping) {
            auto [error, socket] = co_await acceptor.async_accept(awaited);
            if (!error) {
                welcome(std::move(socket));
            } else if (!stopping) {
                // No more descriptors, most likely: some will be free again soon.
                asio::steady_timer pause(context, std::chrono::milliseconds(50));
                co_await pause.async_wait(awaited);
            }
        }
    }

    void welcome(tcp::socket socket) {
        // Who holds many connections open must not lock others out.
        if (connections.size() >= limits.connections) connections.front().stream.close();
        error_code ignored;
        socket.set_option(tcp::no_delay(true), ignored);
        auto connection = connections.emplace(connections.end(), boost::beast::tcp_stream(std::move(socket)));
        asio::co_spawn(context, converse(connection), asio::detached);
    }

    asio::awaitable<void> converse(Connections::iterator connection) {
        // Ends with the coroutine, also when the loop is destroyed before it is over.
        struct Entry {
            Connections& connections;
            Connections::iterator place;
            ~Entry() { connections.erase(place); }
        } entry{connections, connection};

        boost::beast::flat_buffer buffer;
        auto patience = limits.firstByte;
        do {
            if (!co_await begins(*connection, buffer, patience)) break;
            if (!co_await exchange(*connection, buffer)) break;
            connections.splice(connections.end(), connections, connection);
            patience = limits.idle;
        } while (!stopping);
    }

    /// Waits for the first bytes of the next request.
    asio::awaitable<bool> begins(Connection& connection, boost::beast::flat_buffer& buffer,
                                 std::chrono::milliseconds patience) {
        if (buffer.size()) co_return true;
        connection.idle = true;
        connection.stream.expires_after(patience);
        auto [error, size] = co_await connection.stream.async_read_some(buffer.prepare(4096), awaited);
        buffer.commit(size);
        connection.idle = false;
        co_return !error;
    }

    /// Reads one request and answers it. Tells whether another may follow.
    asio::awaitable<bool> exchange(Connection& connection, boost::beast::flat_buffer& buffer) {
        auto& stream = connection.stream;
        stream.expires_after(limits.request);
        Parser parser;
        parser.header_limit(static_cast<std::uint32_t>(limits.header));
        parser.body_limit(limits.body);
        const error_code error = co_await read(stream, buffer, parser);
        if (tooLarge(error) || malformed(error)) {
            HttpAnswer refusal = tooLarge(error) ? HttpAnswer{413, R"({"success":false,"error":"Too large."})"}
                                                 : HttpAnswer{400, R"({"success":false,"error":"This is no HTTP."})"};
            co_await answer(stream, std::move(refusal), false);
            co_await hangUp(stream);
        }
        if (error) co_return false;

        auto& request = parser.get();
        const bool goesOn = request.keep_alive() && !stopping && request.method() != http::verb::head;
        HttpAnswer given = handler({request.method_string(), request.target(), request[http::field::authorization],
                                    std::move(request.body())});
        const bool sent = co_await answer(stream, std::move(given), goesOn);
        co_return sent&& goesOn;
    }

    asio::awaitable<error_code> read(boost::beast::tcp_stream& stream, boost::beast::flat_buffer& buffer,
                                     Parser& parser) {
        auto [headerError, headerSize] = co_await http::async_read_header(stream, buffer, parser, awaited);
        if (headerError) co_return headerError;
        if (boost::beast::iequals(parser.get()[http::field::expect], "100-continue")) {
            const http::response<http::empty_body> goOn(http::status::continue_, 11);
            auto [error, size] = co_await http::async_write(stream, goOn, awaited);
            if (error) co_return error;
        }
        auto [error, size] = co_await http::async_read(stream, buffer, parser, awaited);
        co_return error;
    }

    asio::awaitable<bool> answer(boost::beast::tcp_stream& stream, HttpAnswer given, bool goesOn) {
        http::response<http::string_body> response(http::status(given.status), 11, std::move(given.json));
        response.set(http::field::content_type, "application/json");
        response.keep_alive(goesOn);
        response.prepare_payload();
        auto [error, size] = co_await http::async_write(stream, response, awaited);
        co_return !error;
    }

    /// A client that is still sending would lose the answer if the connection were closed at once.
    asio::awaitable<void> hangUp(boost::beast::tcp_stream& stream) {
        error_code ignored;
        stream.socket().shutdown(tcp::socket::shutdown_send, ignored);
        stream.expires_after(limits.farewell);
        std::array<char, 16 * 1024> rest;
        for (error_code error; !error;)
            error = std::get<0>(co_await stream.async_read_some(asio::buffer(rest), awaited));
    }

    void closeIdle() {
        stopping = true;
        // Some may have connected, and sent all they had to say, without having been accepted yet.
        acceptor.non_blocking(true);
        for (error_code none;;) {
            tcp::socket socket = acceptor.accept(none);
            if (none) break;
            welcome(std::move(socket));
        }
        acceptor.close();
        for (Connection& connection : connections) {
            error_code error;
            if (connection.idle && !connection.stream.socket().available(error)) connection.stream.close();
        }
    }
};

HttpServer::HttpServer(std::uint16_t port, HttpLimits limits, Handler handler)
    : _loop(std::make_unique<Loop>(port, limits, std::move(handler))) {}

HttpServer::HttpServer(HttpServer&&) noexcept = default;

HttpServer::~HttpServer() = default;

std::uint16_t HttpServer::port() const { return _loop->acceptor.local_endpoint().port(); }

void HttpServer::run() {
    asio::co_spawn(_loop->context, _loop->accept(), asio::detached);
    while (!_loop->stopping)
        _loop->context.run_one();
    _loop->context.run_for(_loop->limits.farewell);
}

void HttpServer::stop() {
    asio::post(_loop->context, [this] { _loop->closeIdle(); });
}

}
