/*
 * Keeps track of who is in which room, and checks, stores and passes on what players say. A Member
 * turns the events of its socket into joining, leaving and posting; ChatRooms then writes to all
 * members of the room. The rooms exist only as entries of _members, which holds plain pointers, so
 * each Member must take itself out before it is gone. A message reaches the others only after it
 * is stored.
 */
#include "server/ChatRooms.h"

#include "engine/storage/Folder.h"
#include "server/ChatMessageRecord.h"
#include "server/PublicAliases.h"
#include "server/RawJson.h"
#include "server/ServerDatabase.h"
#include "server/ShippedContent.h"
#include "server/SocketIOSession.h"

#include <QJsonArray>
#include <QJsonDocument>

namespace Quillmere {

namespace {

// Players make up the names of rooms, so these bounds limit what one session can add to _members.
constexpr qsizetype longestRoomName = 128, roomsOfOneMember = 8;
/// The year 3000.
constexpr double latestTimestamp = 32'503'680'000'000;

/// Games send their record as a JSON text.
QJsonValue recordIn(const SocketIO::Event& event) {
    return QJsonDocument::fromJson(event.arguments.at(0).toString().toUtf8()).object();
}

}

// The session of one player's socket. _rooms mirrors the entries of _chat._members that hold this
// member, and both must change together.
class ChatRooms::Member : public SocketIOSession {
public:
    Member(ChatRooms& chat, const QString& account)
        : SocketIOSession(chat._settings.chat), _chat(chat), _account(account) {}
    // Tells nobody the new count, unlike left(). After left() there is nothing more to do here,
    // for _rooms is empty by then.
    ~Member() override { leaveRooms(); }

private:
    void heard(const SocketIO::Event& event) override {
        const QJsonValue record = recordIn(event);
        if (event.name == u"join") join(record["name"].toString());
        if (event.name == u"message") say(ChatMessageRecord::fromJson(record));
    }

    void left() override {
        // The member is out of all its rooms before the first count is told, so it is neither
        // counted nor written to.
        for (const QString& room : leaveRooms())
            _chat.tellCount(room);
    }

    void join(const QString& room) {
        if (room.isEmpty() || room.size() > longestRoomName) return;
        if (_rooms.contains(room) || _rooms.size() >= roomsOfOneMember) return;
        _rooms << room;
        // Enters before telling, so that the newcomer receives the count too, with itself
        // included.
        _chat._members[room].insert(this);
        _chat.tellCount(room);
    }

    void say(const ChatMessageRecord& message) {
        // The record comes from the game and could name any account, so it must match the one the
        // socket was admitted for.
        if (message.account == _account && _rooms.contains(message.room)) _chat.post(message);
    }

    QStringList leaveRooms() {
        for (const QString& room : _rooms) {
            _chat._members[room].remove(this);
            // Drops empty rooms, or the names of abandoned ones would pile up.
            if (_chat._members[room].isEmpty()) _chat._members.remove(room);
        }
        return std::exchange(_rooms, {});
    }

    ChatRooms& _chat;
    const QString _account;
    QStringList _rooms;
};

ChatRooms::ChatRooms(ServerDatabase& database, const ServerSettings& settings, const PublicAliases& aliases)
    : _database(database), _settings(settings), _aliases(aliases), _messages(settings.chat.messages) {
    for (const QString& emoji : shippedIds("emojis.json", "emojis"))
        _sayable << emoji;
    allowPhrasesOf(ShippedFolder().read("config.json"));
    // Phrases from configurations that were added while the server ran are thus known again after
    // a restart.
    for (const auto& row : database.run("SELECT document FROM configurations"))
        allowPhrasesOf(row.value(0).toByteArray());
}

// Only adds phrases; those of earlier configurations stay allowed.
void ChatRooms::allowPhrasesOf(QByteArrayView configuration) {
    const QByteArrayView chat = rawMember(configuration, "chatConfig");
    for (const QJsonValue phrase : QJsonDocument::fromJson(chat.toByteArray())["messages"].toArray())
        _sayable << phrase.toString();
}

std::shared_ptr<WebSocketSession> ChatRooms::admit(const QString& account) {
    return std::make_shared<Member>(*this, account);
}

void ChatRooms::post(const ChatMessageRecord& message) {
    // The order matters: a message that is not allowed uses up none of the player's allowance, and
    // one that was not stored is not told.
    if (isAllowed(message) && _messages.take(message.account.toUtf8()) && store(message))
        tell(message.room, {"message", {message.toJson()}});
}

bool ChatRooms::isAllowed(const ChatMessageRecord& message) const {
    // A missing timestamp reads as -1 and is refused here.
    return _aliases.isPicture(message.imageURL) && _aliases.isName(message.userName) &&
           _sayable.contains(message.message) && message.timestamp >= 0 && message.timestamp <= latestTimestamp;
}

/// Stores nothing when the account was deleted after its socket had opened.
bool ChatRooms::store(const ChatMessageRecord& message) {
    _database.run(
        "INSERT INTO chatMessages (account, userName, imageURL, room, message, timestamp) "
        "SELECT id, ?, ?, ?, ?, ? FROM accounts WHERE id = ?",
        {message.userName, message.imageURL, message.room, message.message, message.timestamp, message.account});
    return _database.changed() > 0;
}

void ChatRooms::tell(const QString& room, const SocketIO::Event& event) const {
    // Encodes the event once for all members.
    const auto frame = SocketIOSession::frameOf(event);
    for (Member* member : _members.value(room))
        member->send(frame);
}

void ChatRooms::tellCount(const QString& room) const {
    tell(room, {"info", {QJsonObject{{"userCount", _members.value(room).size()}}}});
}

}
