#pragma once

#include <chrono>
#include <memory>
#include <string>
#include <string_view>

namespace Quillmere {

/// The client's end of a WebSocket, as its session sees it. Its functions don't block, and call no function of the
/// session before they return.
class WebSocketPeer {
public:
    /// Shared, since one frame may go to hundreds of clients.
    using Frame = std::shared_ptr<const std::string>;

    /// Sends a frame. The connection is closed when the client has too many unread frames.
    virtual void send(Frame text) = 0;
    /// Calls the session's woken() once after this delay. Replaces an earlier request.
    virtual void wakeAfter(std::chrono::milliseconds delay) = 0;
    virtual void close() = 0;

protected:
    ~WebSocketPeer() = default;
};

/// The server's end of one WebSocket. It runs on the server's thread, and the peer exists as long as the session.
class WebSocketSession {
public:
    /// The largest frame that is accepted, several times as large as the longest message.
    static constexpr std::size_t largestFrame = 16 * 1024;

    virtual ~WebSocketSession() = default;

    virtual void opened(WebSocketPeer& peer) = 0;
    /// A binary frame arrives as the empty text.
    virtual void received(std::string_view text) = 0;
    virtual void woken() = 0;
    virtual void closed() = 0;
};

}
