#pragma once

#include "server/ServerSettings.h"
#include "server/WebSocketSession.h"

#include <QHash>
#include <QSet>
#include <QStringList>

namespace Quillmere {

class PublicAliases;
class ServerDatabase;
struct ChatMessageRecord;
namespace SocketIO {
struct Event;
}

/// The rooms of the chat and the sessions in each. Stores the players' messages and passes them on. Must outlive its
/// sessions.
class ChatRooms {
public:
    ChatRooms(ServerDatabase& database, const ServerSettings& settings, const PublicAliases& aliases);

    /// The session of a player who has proved to own the account.
    std::shared_ptr<WebSocketSession> admit(const QString& account);

    /// Players may say the phrases of this configuration from now on.
    void allowPhrasesOf(QByteArrayView configuration);

private:
    class Member;

    void post(const ChatMessageRecord& message);
    bool isAllowed(const ChatMessageRecord& message) const;
    bool store(const ChatMessageRecord& message);
    void tell(const QString& room, const SocketIO::Event& event) const;
    void tellCount(const QString& room) const;

    ServerDatabase& _database;
    const ServerSettings& _settings;
    const PublicAliases& _aliases;
    /// The keys of the phrases and the ids of the emojis.
    QSet<QString> _sayable;
    QHash<QString, QSet<Member*>> _members;
    Allowances _messages;
};

}
