#pragma once

#include <chrono>
#include <memory>
#include <string>
#include <string_view>

namespace Quillmere {

/// The client's end of a WebSocket, as its session sees it. No call waits, or calls the session back before it returns.
class WebSocketPeer {
public:
    /// Shared, since one frame may go to hundreds of clients.
    using Frame = std::shared_ptr<const std::string>;

    /// A client that does not read what it is sent is closed.
    virtual void send(Frame text) = 0;
    /// Has the session woken once; replaces the earlier request.
    virtual void wakeAfter(std::chrono::milliseconds delay) = 0;
    virtual void close() = 0;

protected:
    ~WebSocketPeer() = default;
};

/// What speaks over one WebSocket, on the server's thread. The peer lives as long as the session.
class WebSocketSession {
public:
    /// Several times what the longest message needs.
    static constexpr std::size_t largestFrame = 16 * 1024;

    virtual ~WebSocketSession() = default;

    virtual void opened(WebSocketPeer& peer) = 0;
    /// A binary frame arrives as the empty text.
    virtual void received(std::string_view text) = 0;
    virtual void woken() = 0;
    virtual void closed() = 0;
};

}
