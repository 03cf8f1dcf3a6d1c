#pragma once

#include "engine/data/Describe.h"
#include "engine/network/SocketIOClient.h"
#include "online/backend/RequestHandler.h"

namespace Quillmere {

/// The client of the chat server: one connection, which comes back by itself, and the history of a room.
/// To connect twice, or to use it without a connection, is a std::logic_error.
class Chat : public Listener {
public:
    struct ChatRoom {
        static constexpr auto TypeName = "Chat+ChatRoom";

        QString name;

        QString ToString() const;
        DESCRIBE(name)
    };
    struct ChatConfig {
        QStringList rooms;
        /// The server's address with its scheme.
        QString url;
        int port = 0;

        QString URI() const;
        std::vector<ChatRoom> Rooms() const;
        DESCRIBE(rooms, url, port)
    };
    struct ChatUser {
        static constexpr auto TypeName = "Chat+ChatUser";

        QString userID, userName;
        /// The id of a portrait, or the address of a picture.
        QString imageURL;

        QString ToString() const;
        DESCRIBE(userID, userName, imageURL)
    };
    struct ChatMessage {
        static constexpr auto TypeName = "Chat+ChatMessage";

        ChatUser user;
        ChatRoom room;
        QString message;
        /// Milliseconds since 1970, UTC.
        double timestamp = 0;

        QString ToString() const;
        DESCRIBE(user, room, message, timestamp)
    };
    struct ChatInfo {
        static constexpr auto TypeName = "Chat+ChatInfo";

        int userCount = 0;

        QString ToString() const;
        DESCRIBE(userCount)
    };
    struct ChatMessages : BaseResponse {
        std::vector<ChatMessage> messages;

        DESCRIBE(messages, success)
    };

    static constexpr auto EVENT_MESSAGE = "message", EVENT_INFO = "info", EVENT_JOIN = "join";

    Chat(RequestHandler& requests, const JWTUtil& token);

    bool IsConnected() const { return _socket.isConnected(); }
    /// Returns at once, and replaces an attempt that is under way. The server gets the player's token.
    void Connect(const ChatConfig& config);
    void Disconnect();
    /// Ends the connection, or the attempts to connect.
    void Close();

    void Join(const ChatRoom& room);
    void Send(const ChatMessage& message);
    /// The messages up to the time stamp, newest first.
    Async<ChatMessages> GetMessages(const QString& room, double timestamp, int count);
    static QString HistoryQuery(const QString& room, double timestamp, int count);

    Event<> OnConnect, OnDisconnect;
    Event<const QStringList&> OnError;
    Event<const ChatMessage&> OnMessage;
    Event<const ChatInfo&> OnInfo;

private:
    void requireConnection() const;
    void dispatch(const SocketIO::Event& event);

    RequestHandler& _requests;
    SocketIOClient _socket;
};

}
