#pragma once

#include "engine/network/SocketIOFrames.h"
#include "server/Allowance.h"
#include "server/SocketLimits.h"
#include "server/WebSocketSession.h"

namespace Quillmere {

/// The server's side of a Socket.IO connection: handshake, heartbeat and the default namespace.
/// It ignores what it cannot read, and closes a connection that floods it or falls silent.
class SocketIOSession : public WebSocketSession {
public:
    explicit SocketIOSession(const SocketLimits& limits) : _limits(limits) {}

    static WebSocketPeer::Frame frameOf(const SocketIO::Event& event);
    void send(const WebSocketPeer::Frame& frame) { _peer->send(frame); }

protected:
    virtual void heard(const SocketIO::Event& event) = 0;
    /// The client left the namespace, or the connection ended.
    virtual void left() = 0;

private:
    void opened(WebSocketPeer& peer) override;
    void received(std::string_view text) override;
    void woken() override;
    void closed() override { disconnect(); }

    void connect(const QByteArray& request);
    void disconnect();
    void write(const QByteArray& frame);

    const SocketLimits _limits;
    WebSocketPeer* _peer = nullptr;
    Allowance _frames;
    bool _connected = false;
    bool _awaitsPong = false;
};

}
