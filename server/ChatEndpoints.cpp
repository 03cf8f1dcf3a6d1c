/*
 * Serves the chat's requests over HTTP: opening a socket, reading stored messages page by page,
 * and reading and changing the list of chat configurations. Live messages do not pass through
 * here; openChatSocket hands the connection to a session of ChatRooms, while the history is read
 * from the table that ChatRooms fills. Configurations are stored as normalized JSON texts, so that
 * they can be compared as texts.
 */
#include "server/ChatMessageRecord.h"
#include "server/ChatRooms.h"
#include "server/Endpoint.h"

#include <QJsonArray>
#include <QJsonDocument>

namespace Quillmere {

namespace {

constexpr int largestChatPage = 500;

HttpAnswer openChatSocket(const Call& call) {
    if (call.parameter("EIO") != u"4" || call.parameter("transport") != u"websocket")
        throw Refusal(400, "Only Engine.IO 4 over WebSocket is served.");
    return {.body = {}, .session = call.server.chat.admit(call.account)};
}

/// Hides names that players may not choose, for earlier versions stored any name.
ChatMessageRecord shown(ChatMessageRecord message, const PublicAliases& aliases) {
    message.userName = aliases.shownName(message.userName);
    return message;
}

// The condition becomes part of the SQL, so pass constants only. It must hold exactly one
// placeholder, for the timestamp, which is bound between the room and the count.
QByteArray chatMessagesWhere(const Call& call, const QString& condition) {
    // Clamps before converting, for a double beyond the range of int has no defined conversion:
    // 1e12 gives 500, and -3 gives 0.
    const int count = int(std::clamp(call.number("count"), 0.0, double(largestChatPage)));
    QJsonArray messages;
    for (const QSqlRecord& row : call.server.database.run("SELECT * FROM chatMessages WHERE room = ? AND " + condition +
                                                              " ORDER BY timestamp DESC, id DESC LIMIT ?",
                                                          {call.parameter("room"), call.number("timestamp"), count}))
        messages.append(shown(ChatMessageRecord::fromRow(row), call.server.aliases).toJson());
    return success({{"messages", messages}});
}

// Includes the given timestamp, while getMissedMessages excludes it, so no message is in both
// answers: one sent at 7 is found here for 7, but is not missed.
QByteArray getChatMessages(const Call& call) { return chatMessagesWhere(call, "timestamp <= ?"); }

// The newest messages come first here too, so a full page holds the latest of those missed.
QByteArray getMissedMessages(const Call& call) { return chatMessagesWhere(call, "timestamp > ?"); }

/// The configurations that operators added, and last the server's own.
QJsonArray chatConfigs(const Call& call) {
    QJsonArray configs;
    for (const QSqlRecord& row : call.server.database.run("SELECT config FROM chatConfigs ORDER BY rowid"))
        configs.append(QJsonDocument::fromJson(row.value(0).toByteArray()).object());
    const QJsonValue own = QJsonDocument::fromJson(call.server.content.configuration())["backendConfig"]["liveConfig"];
    configs.append(QJsonObject{{"rooms", QJsonArray{"fhb"}}, {"url", own["serverUrl"]}, {"port", own["serverPort"]}});
    return configs;
}

QByteArray getChatConfig(const Call& call) {
    const QString room = call.parameter("room");
    QJsonArray configs;
    for (const QJsonValue config : chatConfigs(call))
        if (config["rooms"].toArray().contains(room)) configs.append(config);
    return success({{"configs", configs}});
}

QByteArray getAllChatConfigs(const Call& call) { return success({{"configs", chatConfigs(call)}}); }

/// The configuration in a request, as a text that is equal for equal ones.
QByteArray requestedChatConfig(const Call& call) {
    const QJsonValue config = call.json().value("config");
    const QJsonArray rooms = config["rooms"].toArray();
    // The check for emptiness is needed because all_of is true for an empty array.
    const bool hasRooms = !rooms.isEmpty() && std::all_of(rooms.begin(), rooms.end(),
                                                          [](const QJsonValue& room) { return room.isString(); });
    if (!hasRooms || config["url"].toString().isEmpty()) throw Refusal(400, "The rooms or the address are missing.");
    // Keeps the known members alone, and QJsonObject sorts its keys, so neither extra members nor
    // their order change the text. A missing port becomes 0. The order of the rooms does count:
    // ["a","b"] and ["b","a"] are different configurations.
    const QJsonObject known{{"rooms", rooms}, {"url", config["url"]}, {"port", config["port"].toInt()}};
    return QJsonDocument(known).toJson(QJsonDocument::Compact);
}

QByteArray addChatConfig(const Call& call) {
    call.server.database.run("INSERT OR IGNORE INTO chatConfigs (config) VALUES (?)", {requestedChatConfig(call)});
    return success();
}

QByteArray removeChatConfig(const Call& call) {
    // Matches the whole text, so the request must repeat the rooms, the address and the port.
    // Removing an unknown configuration succeeds as well.
    call.server.database.run("DELETE FROM chatConfigs WHERE config = ?", {requestedChatConfig(call)});
    return success();
}

constexpr Endpoint chatRows[] = {
    {"GET", "/socket.io/", Caller::Player, openChatSocket},
    {"GET", "/chat/getChatMessages", Caller::Player, getChatMessages},
    {"GET", "/chat/getMissedMessages", Caller::Player, getMissedMessages},
    {"GET", "/chat/getChatConfig", Caller::Player, getChatConfig},
    {"GET", "/chat/getAllChatConfigs", Caller::Player, getAllChatConfigs},
    {"PUT", "/chat/addChatConfig", Caller::Operator, addChatConfig},
    {"DELETE", "/chat/removeChatConfig", Caller::Operator, removeChatConfig},
};

}

std::span<const Endpoint> chatEndpoints() { return chatRows; }

}
