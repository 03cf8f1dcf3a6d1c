#pragma once

#include "online/chat/Chat.h"
#include "online/chat/ChatItemArgs.h"

namespace Quillmere {

class BackendUser;
class ConfigService;
class Localizer;
class PlayerAliasViewModel;
struct CheatSettings;
struct EmojiDatabase;

/// The one room in which all players of a server talk, by picking phrases and emojis.
class WonderChatService : public Listener {
public:
    static constexpr auto room = "fhb";

    WonderChatService(Chat& chat, const Localizer& localizer, const ConfigService& config, const EmojiDatabase& emojis,
                      const BackendUser& user, const PlayerAliasViewModel& alias, const Clock& clock,
                      const CheatSettings* cheats);

    /// Connects the chat at the first call. It stays connected until Leave() was called as often as Enter().
    void Enter();
    void Leave();

    /// The key of a phrase or the id of an emoji. Throws without a connection.
    void Send(const QString& message);
    /// Newest first. Both throw a RequestError.
    Async<std::vector<ChatItemArgs>> GetNewestMessages(int count);
    Async<std::vector<ChatItemArgs>> GetMessages(DateTime timestamp, int count);

    ChatItemArgs CreateChatItemArgs(const Chat::ChatMessage& message) const;

    /// Raised for each live message, including the player's own.
    Event<const ChatItemArgs&> OnMessageReceived;
    /// Raised when the room was joined, also after a lost connection.
    Event<> OnJoined;

private:
    void Connect();
    void join();

    Chat& _chat;
    const Localizer& _localizer;
    const ConfigService& _config;
    const EmojiDatabase& _emojis;
    const BackendUser& _user;
    const PlayerAliasViewModel& _alias;
    const Clock& _clock;
    const CheatSettings* _cheats;
    int _entered = 0;
};

}
