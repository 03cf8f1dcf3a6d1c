#pragma once

#include <QJsonObject>
#include <QSqlRecord>

namespace Quillmere {

/// A line of the chat, as the server stores and sends it.
struct ChatMessageRecord {
    QString account, userName, imageURL, room, message;
    /// Milliseconds since 1970 by the sender's clock; negative when there is none.
    double timestamp = -1;

    static ChatMessageRecord fromJson(const QJsonValue& json) {
        const QJsonValue user = json["user"];
        return {user["userID"].toString(),       user["userName"].toString(), user["imageURL"].toString(),
                json["room"]["name"].toString(), json["message"].toString(),  json["timestamp"].toDouble(-1)};
    }
    static ChatMessageRecord fromRow(const QSqlRecord& row) {
        const auto text = [&](const char* column) { return row.value(column).toString(); };
        return {text("account"), text("userName"), text("imageURL"),
                text("room"),    text("message"),  row.value("timestamp").toDouble()};
    }
    QJsonObject toJson() const {
        return {{"user", QJsonObject{{"userID", account}, {"userName", userName}, {"imageURL", imageURL}}},
                {"room", QJsonObject{{"name", room}}},
                {"message", message},
                {"timestamp", timestamp}};
    }
};

}
