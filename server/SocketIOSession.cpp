#include "server/SocketIOSession.h"

#include "engine/events/Guard.h"

#include <QJsonDocument>
#include <QJsonObject>
#include <QUuid>

namespace Quillmere {

namespace {

QByteArray packet(const QByteArray& beginning, const QJsonObject& payload) {
    return beginning + QJsonDocument(payload).toJson(QJsonDocument::Compact);
}

QString newSessionId() { return QUuid::createUuid().toString(QUuid::Id128); }

}

WebSocketPeer::Frame SocketIOSession::frameOf(const SocketIO::Event& event) {
    return std::make_shared<const std::string>(SocketIO::frameOf(event).toStdString());
}

void SocketIOSession::opened(WebSocketPeer& peer) {
    _peer = &peer;
    write(packet(SocketIO::Open, {{"sid", newSessionId()},
                                  {"upgrades", QJsonArray()},
                                  {"pingInterval", qint64(_limits.pingInterval.count())},
                                  {"pingTimeout", qint64(_limits.pingTimeout.count())},
                                  {"maxPayload", qint64(largestFrame)}}));
    _peer->wakeAfter(_limits.pingInterval);
}

void SocketIOSession::received(std::string_view text) {
    const QByteArray frame(text.data(), qsizetype(text.size()));
    if (!_frames.take(_limits.frames) || frame == SocketIO::Close) {
        _peer->close();
    } else if (frame == SocketIO::Ping) {
        write(SocketIO::Pong);
    } else if (frame == SocketIO::Pong) {
        if (std::exchange(_awaitsPong, false)) _peer->wakeAfter(_limits.pingInterval);
    } else if (frame.startsWith(SocketIO::Connect)) {
        connect(frame.sliced(qstrlen(SocketIO::Connect)));
    } else if (frame == SocketIO::Disconnect) {
        disconnect();
    } else if (const auto event = SocketIO::eventIn(frame); event && _connected) {
        guarded([&] { heard(*event); });
    }
}

void SocketIOSession::woken() {
    if (!_connected || std::exchange(_awaitsPong, true)) return _peer->close();
    write(SocketIO::Ping);
    _peer->wakeAfter(_limits.pingTimeout);
}

void SocketIOSession::connect(const QByteArray& request) {
    const QByteArray space = request.split(',').first();
    if (space.startsWith('/') && space != "/")
        write(packet(SocketIO::ConnectError + space + ',', {{"message", "Invalid namespace"}}));
    else if (!std::exchange(_connected, true))
        write(packet(SocketIO::Connect, {{"sid", newSessionId()}}));
}

void SocketIOSession::disconnect() {
    if (std::exchange(_connected, false)) left();
}

void SocketIOSession::write(const QByteArray& frame) { send(std::make_shared<const std::string>(frame.toStdString())); }

}
