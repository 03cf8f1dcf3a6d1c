#include "online/chat/Chat.h"

#include "online/backend/JWTUtil.h"

#include <QJsonDocument>
#include <QJsonObject>

namespace Quillmere {

namespace {

QString timestampText(double timestamp) { return QString::number(timestamp, 'g', 15); }

/// Raises the event with the record that the server sent. One that cannot be read is logged and dropped.
template<class Record>
void raiseWith(const Event<const Record&>& event, const QJsonValue& argument) {
    std::unique_ptr<Record> record;
    try {
        const QByteArray text = argument.isObject() ? QJsonDocument(argument.toObject()).toJson() : QByteArray();
        record = GraphSerializerImplementation::Deserialize<Record>(QString::fromUtf8(text));
    } catch (const JsonError& error) {
        Log::error(error.what());
    }
    if (record) event(*record);
}

}

QString Chat::ChatRoom::ToString() const { return QStringLiteral("[%1 - Name %2]").arg(TypeName, name); }

QString Chat::ChatUser::ToString() const { return QStringLiteral("[%1 - %2 - %3]").arg(TypeName, userID, userName); }

QString Chat::ChatMessage::ToString() const {
    return QStringLiteral("[%1 - %2 - %3 - %4 - %5]")
        .arg(TypeName, user.ToString(), room.ToString(), message, timestampText(timestamp));
}

QString Chat::ChatInfo::ToString() const { return QStringLiteral("[%1 - User %2]").arg(TypeName).arg(userCount); }

QString Chat::ChatConfig::URI() const { return port > 0 ? url + ":" + QString::number(port) : url; }

std::vector<Chat::ChatRoom> Chat::ChatConfig::Rooms() const {
    std::vector<ChatRoom> all;
    for (const QString& name : rooms)
        all.push_back({name});
    return all;
}

Chat::Chat(RequestHandler& requests, const JWTUtil& token)
    : _requests(requests),
      _socket({.authorization = [&token]() -> QByteArray { return "Bearer " + token.GetUserToken().toLatin1(); }}) {
    _socket.connected.add(*this, [this] { OnConnect(); });
    _socket.failed.add(*this, [this](const QString& reason) { OnError({reason}); });
    _socket.disconnected.add(*this, [this] { OnDisconnect(); });
    _socket.received.add(this, &Chat::dispatch);
}

void Chat::Connect(const ChatConfig& config) {
    Log::info("Connect " + config.URI());
    if (IsConnected()) throw std::logic_error("Chat already connected - call disconnect first");
    _socket.open(config.URI() + "/socket.io/");
}

void Chat::Disconnect() {
    Log::info("Disconnect");
    requireConnection();
    _socket.close();
}

void Chat::Close() { IsConnected() ? Disconnect() : _socket.close(); }

void Chat::Join(const ChatRoom& room) {
    Log::info("Join " + room.ToString());
    requireConnection();
    _socket.send({EVENT_JOIN, {GraphSerializerImplementation::SerializeObject(room)}});
}

void Chat::Send(const ChatMessage& message) {
    Log::info("Send " + message.ToString());
    requireConnection();
    _socket.send({EVENT_MESSAGE, {GraphSerializerImplementation::SerializeObject(message)}});
}

Async<Chat::ChatMessages> Chat::GetMessages(const QString& room, double timestamp, int count) {
    return _requests.ExecuteGetCall<ChatMessages>("/chat/getChatMessages", HistoryQuery(room, timestamp, count),
                                                  RequestHandler::Player);
}

QString Chat::HistoryQuery(const QString& room, double timestamp, int count) {
    return QStringLiteral("?timestamp=%1&room=%2&count=%3").arg(timestampText(timestamp), room, QString::number(count));
}

void Chat::requireConnection() const {
    if (!IsConnected()) throw std::logic_error("Chat not connected - call connect first");
}

void Chat::dispatch(const SocketIO::Event& event) {
    if (event.name == EVENT_MESSAGE) raiseWith(OnMessage, event.arguments.at(0));
    if (event.name == EVENT_INFO) raiseWith(OnInfo, event.arguments.at(0));
}

}
