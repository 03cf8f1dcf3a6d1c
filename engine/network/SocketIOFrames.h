#pragma once

#include <QJsonArray>
#include <optional>

/// The text frames of Socket.IO 5 over Engine.IO 4, as far as the default namespace uses them.
namespace Quillmere::SocketIO {

// The types of frames, which each frame begins with. A JSON value may follow.
constexpr auto Open = "0", Close = "1", Ping = "2", Pong = "3";
constexpr auto Connect = "40", Disconnect = "41", Emit = "42", ConnectError = "44";

struct Event {
    QString name;
    QJsonArray arguments;
};

QByteArray frameOf(const Event& event);
/// None when the frame is no event of the default namespace. A request for an acknowledgement is ignored.
std::optional<Event> eventIn(const QByteArray& frame);

}
