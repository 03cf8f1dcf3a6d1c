// Boost.Beast takes long to compile: only this file and WebSockets.cpp include it.
#include "server/HttpServer.h"

#include "server/WebSockets.h"

#include <QHostAddress>
#include <QJsonDocument>
#include <QJsonObject>
#include <algorithm>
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
#include <functional>
#include <list>
#include <map>
#include <optional>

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

QByteArray bytesOf(boost::beast::string_view text) { return {text.data(), qsizetype(text.size())}; }

HttpRequest headOf(const Parser::value_type& message) {
    HttpRequest head{bytesOf(message.method_string()), bytesOf(message.target()), {}, {}};
    for (const auto& field : message)
        head.headers.emplace_back(bytesOf(field.name_string()), bytesOf(field.value()));
    return head;
}

HttpAnswer failure(unsigned status, const char* text) {
    return {status, QJsonDocument(QJsonObject{{"success", false}, {"error", text}}).toJson(QJsonDocument::Compact)};
}

/// The answer for the exception that is being handled.
HttpAnswer currentFailure() {
    try {
        throw;
    } catch (const Refusal& refusal) {
        return failure(refusal.status, refusal.what());
    } catch (const std::exception& error) {
        qWarning("The server failed: %s", error.what());
        return failure(500, "The server failed.");
    }
}

/// Throws a Refusal when the client sent something wrong. Returns false when the client is gone.
bool checkRead(error_code error) {
    if (tooLarge(error)) throw Refusal(413, "Too large.");
    if (malformed(error)) throw Refusal(400, "This is no HTTP.");
    return !error;
}

}

QByteArray HttpRequest::header(QByteArrayView name) const {
    for (const auto& [given, value] : headers)
        if (given.compare(name, Qt::CaseInsensitive) == 0) return value;
    return {};
}

/// A proxy adds the address that it saw behind what the client claims, in the same header or in one more.
QByteArray HttpRequest::sender() const {
    QByteArray claims;
    for (const auto& [name, value] : headers)
        if (name.compare("X-Forwarded-For", Qt::CaseInsensitive) == 0) claims = value;
    const QHostAddress address(QString::fromLatin1(claims.split(',').last().trimmed()));
    if (address.protocol() != QAbstractSocket::IPv6Protocol) return address.toString().toLatin1();
    const Q_IPV6ADDR bytes = address.toIPv6Address();
    return QByteArray(reinterpret_cast<const char*>(bytes.c), 8).toHex();
}

struct HttpServer::Loop {
    struct Connection {
        /// Among connections of the same caller, those in an earlier phase are closed first when there are too many.
        enum Phase { Idle, Unknown, Admitted };

        boost::beast::tcp_stream stream;
        boost::beast::flat_buffer buffer = {};
        Phase phase = Idle;
        /// The caller whose request is being read or answered. Empty until the request's head has arrived.
        QByteArray caller = {};
        /// The bytes of a body that are in memory for this connection.
        std::size_t held = 0;

        bool isOpen() const { return stream.socket().is_open(); }
    };
    /// The connections in the order of their last request.
    using Connections = std::list<Connection>;

    HttpLimits limits;
    HttpService& service;
    Connections connections;
    WebSockets sockets;
    std::size_t held = 0;
    bool stopping = false;
    asio::io_context context{1};
    tcp::acceptor acceptor;

    Loop(std::uint16_t port, HttpLimits limits, HttpService& service)
        : limits(limits), service(service), acceptor(context, {asio::ip::address_v4::loopback(), port}) {}

    asio::awaitable<void> accept() {
        while (!stopping) {
            auto [error, socket] = co_await acceptor.async_accept(awaited);
            if (!error) {
                welcome(std::move(socket));
            } else if (!stopping) {
                // The process has most likely run out of file descriptors. Some will soon be free again.
                asio::steady_timer pause(context, std::chrono::milliseconds(50));
                co_await pause.async_wait(awaited);
            }
        }
    }

    void welcome(tcp::socket socket) {
        // A caller with many open connections must not lock others out.
        if (connections.size() >= limits.connections) makeRoom();
        error_code ignored;
        socket.set_option(tcp::no_delay(true), ignored);
        auto connection = connections.emplace(connections.end(), boost::beast::tcp_stream(std::move(socket)));
        asio::co_spawn(context, converse(connection), asio::detached);
    }

    void makeRoom() {
        auto shares = sharesOf(&Connection::isOpen);
        const auto worth = [&](const Connection& one) {
            return std::tuple(!one.isOpen(), -shares[one.caller], one.phase);
        };
        drop(*std::ranges::min_element(connections, {}, worth));
    }

    /// How much each caller has of something.
    std::map<QByteArray, qint64> sharesOf(auto something) const {
        std::map<QByteArray, qint64> shares;
        for (const Connection& connection : connections)
            shares[connection.caller] += qint64(std::invoke(something, connection));
        return shares;
    }

    void drop(Connection& connection) {
        connection.stream.close();
        held -= std::exchange(connection.held, 0);
    }

    void hold(Connection& connection, std::size_t bytes) {
        held += bytes - std::exchange(connection.held, bytes);
        while (held > limits.allBodies) {
            auto shares = sharesOf(&Connection::held);
            const auto burden = [&](const Connection& one) { return std::pair(shares[one.caller], one.held); };
            drop(*std::ranges::max_element(connections, {}, burden));
        }
    }

    asio::awaitable<void> converse(Connections::iterator connection) {
        // This guard removes the connection when the coroutine ends, or when it is destroyed together with the loop.
        struct Entry {
            Loop& loop;
            Connections::iterator place;
            ~Entry() {
                loop.held -= place->held;
                loop.connections.erase(place);
            }
        } entry{*this, connection};

        auto patience = limits.firstByte;
        do {
            if (!co_await begins(*connection, patience)) break;
            if (!co_await exchange(*connection)) break;
            connections.splice(connections.end(), connections, connection);
            patience = limits.idle;
        } while (!stopping);
    }

    /// Waits for the first bytes of the next request.
    asio::awaitable<bool> begins(Connection& connection, std::chrono::milliseconds patience) {
        if (connection.buffer.size()) co_return true;
        connection.phase = Connection::Idle;
        connection.caller.clear();
        connection.stream.expires_after(patience);
        auto [error, size] = co_await connection.stream.async_read_some(connection.buffer.prepare(4096), awaited);
        connection.buffer.commit(size);
        co_return !error;
    }

    /// Reads one request and answers it. Returns whether the connection stays open for another one.
    asio::awaitable<bool> exchange(Connection& connection) {
        connection.phase = Connection::Unknown;
        connection.stream.expires_after(limits.request);
        HttpAnswer answer;
        bool isRead = false, goesOn = false;
        {
            Parser parser;
            parser.header_limit(static_cast<std::uint32_t>(limits.header));
            parser.body_limit(limits.body);
            try {
                const std::optional<HttpRequest> request = co_await read(connection, parser);
                if (!request) co_return false;
                answer = service.answer(*request);
                if (answer.session) {
                    upgrade(connection, parser.get(), std::move(answer.session));
                    co_return false;
                }
            } catch (const std::exception&) {
                answer = currentFailure();
            }
            isRead = parser.is_done();
            goesOn = isRead && parser.keep_alive() && !stopping && parser.get().method() != http::verb::head;
        }
        const bool sent = co_await send(connection, std::move(answer), goesOn);
        if (!isRead) {
            connection.phase = Connection::Unknown;
            co_await hangUp(connection.stream);
        }
        co_return (sent && goesOn);
    }

    void upgrade(Connection& connection, const WebSockets::Request& request,
                 std::shared_ptr<WebSocketSession> session) {
        if (stopping || sockets.count() >= limits.sockets) throw Refusal(503, "No more sockets can be opened.");
        sockets.adopt(connection.stream.release_socket(), request, std::move(session),
                      {connection.caller, limits.socketsOfOneCaller});
    }

    /// None when the client is gone.
    asio::awaitable<std::optional<HttpRequest>> read(Connection& connection, Parser& parser) {
        auto [error, size] = co_await http::async_read_header(connection.stream, connection.buffer, parser, awaited);
        if (!checkRead(error)) co_return std::nullopt;
        HttpRequest request = headOf(parser.get());
        const Admission admission = service.admit(request);
        connection.caller = admission.caller;
        connection.phase = Connection::Admitted;
        const bool isRead = co_await readBody(connection, parser, admission.largestBody);
        if (!isRead) co_return std::nullopt;
        request.body = bytesOf(std::exchange(parser.get().body(), {}));
        co_return request;
    }

    asio::awaitable<bool> readBody(Connection& connection, Parser& parser, std::size_t allowed) {
        if (parser.content_length().value_or(0) > allowed) throw Refusal(413, "Too large.");
        if (boost::beast::iequals(parser.get()[http::field::expect], "100-continue")) {
            const http::response<http::empty_body> goOn(http::status::continue_, 11);
            co_await http::async_write(connection.stream, goOn, awaited);
        }
        // The size of the buffer is the size of a read. Its limit also ends the endless head of a chunk.
        constexpr std::size_t piece = 64 * 1024;
        connection.buffer.max_size(piece);
        if (!parser.is_done()) connection.buffer.reserve(piece);
        while (!parser.is_done()) {
            auto [error, size] = co_await http::async_read_some(connection.stream, connection.buffer, parser, awaited);
            if (!checkRead(error)) co_return false;
            if (parser.get().body().size() > allowed) throw Refusal(413, "Too large.");
            hold(connection, parser.get().body().size());
        }
        co_return true;
    }

    asio::awaitable<bool> send(Connection& connection, HttpAnswer answer, bool goesOn) {
        http::response<http::span_body<const char>> response(http::status(answer.status), 11);
        response.body() = {answer.body.constData(), std::size_t(answer.body.size())};
        response.set(http::field::content_type, answer.contentType.constData());
        response.set("X-Content-Type-Options", "nosniff");
        response.keep_alive(goesOn);
        response.prepare_payload();
        hold(connection, answer.body.size());
        auto [error, size] = co_await http::async_write(connection.stream, response, awaited);
        hold(connection, 0);
        co_return !error;
    }

    /// Closes the connection after reading what the client is still sending, for otherwise the client could lose the
    /// answer.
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
        // Clients that have connected, and maybe sent their request, but were not accepted yet, still get an answer.
        acceptor.non_blocking(true);
        for (error_code none;;) {
            tcp::socket socket = acceptor.accept(none);
            if (none) break;
            welcome(std::move(socket));
        }
        acceptor.close();
        sockets.closeAll();
        for (Connection& connection : connections) {
            error_code error;
            if (connection.phase == Connection::Idle && !connection.stream.socket().available(error)) drop(connection);
        }
    }
};

HttpServer::HttpServer(std::uint16_t port, HttpLimits limits, HttpService& service) try
    : _loop(std::make_unique<Loop>(port, limits, service)) {
} catch (const boost::system::system_error& error) {
    // The exception's own text would name a path of Boost's sources.
    throw std::runtime_error("port " + std::to_string(port) + " cannot be used: " + error.code().message());
}

HttpServer::HttpServer(HttpServer&&) noexcept = default;

HttpServer::~HttpServer() = default;

std::uint16_t HttpServer::port() const { return _loop->acceptor.local_endpoint().port(); }

void HttpServer::run() {
    asio::co_spawn(_loop->context, _loop->accept(), asio::detached);
    while (!_loop->stopping)
        _loop->context.run_one();
    _loop->context.run_for(_loop->limits.farewell);
}

void HttpServer::post(std::function<void()> work) { asio::post(_loop->context, std::move(work)); }

void HttpServer::stop() {
    post([this] { _loop->closeIdle(); });
}

}
