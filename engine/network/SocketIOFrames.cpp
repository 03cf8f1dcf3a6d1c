/*
 * Translates between events and text frames, in which the event's name is the first element of a
 * JSON array.
 */
#include "engine/network/SocketIOFrames.h"

#include <QJsonDocument>

namespace Quillmere::SocketIO {

QByteArray frameOf(const Event& event) {
    QJsonArray values = event.arguments;
    values.prepend(event.name);
    return Emit + QJsonDocument(values).toJson(QJsonDocument::Compact);
}

std::optional<Event> eventIn(const QByteArray& frame) {
    if (!frame.startsWith(Emit)) return std::nullopt;
    // Skips the type and an acknowledgement number: in 427["info"] the payload starts at the
    // bracket. A frame of digits alone leaves an empty payload, which is no event.
    const auto payload = std::ranges::find_if(frame, [](char sign) { return sign < '0' || sign > '9'; });
    QJsonArray values = QJsonDocument::fromJson(frame.sliced(payload - frame.begin())).array();
    if (values.isEmpty() || !values.first().isString()) return std::nullopt;
    const QString name = values.takeAt(0).toString();
    return Event{name, values};
}

}
