#include "server/WebSockets.h"

#include <algorithm>
#include <boost/asio/steady_timer.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/websocket/stream.hpp>
#include <deque>
#include <functional>

namespace Quillmere {

namespace {

using boost::asio::ip::tcp;
using boost::beast::error_code;

constexpr std::size_t largestBacklog = 1'000'000;

/// Each pending operation holds a reference to this object, so it exists until the last one has ended.
class OpenSocket final : public WebSocketPeer, public std::enable_shared_from_this<OpenSocket> {
public:
    OpenSocket(tcp::socket socket, std::shared_ptr<WebSocketSession> session, std::function<void()> ended)
        : _stream(std::move(socket)),
          _alarm(_stream.get_executor()),
          _session(std::move(session)),
          _ended(std::move(ended)) {
        _stream.read_message_max(WebSocketSession::largestFrame);
        _stream.auto_fragment(false);
    }
    ~OpenSocket() { _ended(); }

    void accept(const WebSockets::Request& request) {
        _stream.async_accept(request, [this, self = shared_from_this()](error_code error) {
            if (error) return;
            _session->opened(*this);
            read();
        });
    }

    void send(Frame text) override {
        if (!isOpen()) return;
        _backlog += text->size();
        if (_backlog > largestBacklog) return close();
        _unsent.push_back(std::move(text));
        if (_unsent.size() == 1) write();
    }

    void wakeAfter(std::chrono::milliseconds delay) override {
        if (!isOpen()) return;
        _alarm.expires_after(delay);
        _alarm.async_wait([this, self = shared_from_this(), due = _alarm.expiry()](error_code error) {
            if (!error && isOpen() && due == _alarm.expiry()) _session->woken();
        });
    }

    void close() override {
        error_code ignored;
        _stream.next_layer().close(ignored);
        _alarm.cancel();
    }

private:
    bool isOpen() const { return _stream.next_layer().is_open(); }

    void read() {
        _stream.async_read(_incoming, [this, self = shared_from_this()](error_code error, std::size_t size) {
            if (error || !isOpen()) {
                close();
                return _session->closed();
            }
            _session->received({static_cast<const char*>(_incoming.data().data()), _stream.got_text() ? size : 0});
            _incoming.clear();
            _incoming.shrink_to_fit();
            read();
        });
    }

    void write() {
        const auto text = boost::asio::buffer(*_unsent.front());
        _stream.async_write(text, [this, self = shared_from_this()](error_code error, std::size_t) {
            if (error) return close();
            _backlog -= _unsent.front()->size();
            _unsent.pop_front();
            if (!_unsent.empty()) write();
        });
    }

    boost::beast::websocket::stream<tcp::socket, false> _stream;
    boost::asio::steady_timer _alarm;
    boost::beast::flat_buffer _incoming;
    std::deque<Frame> _unsent;
    std::size_t _backlog = 0;
    std::shared_ptr<WebSocketSession> _session;
    const std::function<void()> _ended;
};

}

void WebSockets::adopt(tcp::socket socket, const Request& request, std::shared_ptr<WebSocketSession> session,
                       const Owner& owner) {
    const auto isOwners = [&](const Open& open) { return open.owner == owner.name; };
    if (std::size_t(std::ranges::count_if(_open, isOwners)) >= owner.mostSockets) {
        const auto oldest = std::ranges::find_if(_open, isOwners);
        oldest->owner.clear();
        oldest->peer->close();
    }
    const auto place = _open.insert(_open.end(), {nullptr, owner.name});
    const auto opened =
        std::make_shared<OpenSocket>(std::move(socket), std::move(session), [this, place] { _open.erase(place); });
    place->peer = opened.get();
    opened->accept(request);
}

void WebSockets::closeAll() {
    for (const Open& open : _open)
        open.peer->close();
}

}
