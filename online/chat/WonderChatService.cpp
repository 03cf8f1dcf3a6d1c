/*
 * Carries phrases and emojis between the player and one chat room. Enter() and Leave() count their
 * callers and open or close the connection; once it stands, join() enters the room and raises
 * OnJoined. Live messages and the history both go through CreateChatItemArgs(), which turns a raw
 * message into what a view can show. The constructor only subscribes to the chat's events and does
 * not connect.
 */
#include "online/chat/WonderChatService.h"

#include "core/cheats/CheatSettings.h"
#include "core/configuration/Config.h"
#include "online/account/BackendUser.h"
#include "online/alias/PlayerAliasViewModel.h"
#include "online/chat/EmojiDatabase.h"
#include "online/social/SocialConnectsService.h"
#include "state/ConfigService.h"
#include "ui/texts/Localizer.h"

namespace Quillmere {

namespace {

constexpr auto dateTemplate = "wonder.chat.datatemplate";

/// Clamps the time stamp, which comes from another player's device and may be outside of DateTime's range.
DateTime fromUnixDate(double milliseconds) {
    // A stamp of -5 becomes 0, the start of 1970, and anything beyond the start of the year 3000
    // becomes that moment.
    constexpr double year3000 = 32'503'680'000'000;
    return DateTime::fromUnixMilliseconds(std::clamp(milliseconds, 0.0, year3000));
}

}

WonderChatService::WonderChatService(Chat& chat, const Localizer& localizer, const ConfigService& config,
                                     const EmojiDatabase& emojis, const BackendUser& user,
                                     const PlayerAliasViewModel& alias, const Clock& clock, const CheatSettings* cheats)
    : _chat(chat),
      _localizer(localizer),
      _config(config),
      _emojis(emojis),
      _user(user),
      _alias(alias),
      _clock(clock),
      _cheats(cheats) {
    _chat.OnConnect.add(this, &WonderChatService::join);
    _chat.OnDisconnect.add(*this, [] { Log::info("Chat Disconnected"); });
    _chat.OnError.add(*this,
                      [](const QStringList& values) { Log::error("Chat Error. Args: " + values.join(" | ") + " | "); });
    _chat.OnInfo.add(*this, [](const Chat::ChatInfo& info) { Log::info("Chat Info " + info.ToString()); });
    _chat.OnMessage.add(*this, [this](const Chat::ChatMessage& message) {
        // Without a listener the message is not even converted, so its text is not logged here
        // either.
        if (!OnMessageReceived.empty()) OnMessageReceived(CreateChatItemArgs(message));
    });
}

void WonderChatService::Enter() {
    if (_entered++ == 0) Connect();
}

void WonderChatService::Leave() {
    // After two calls of Enter(), the first Leave() brings the count to 1 and keeps the
    // connection; the second closes it. Each Leave() needs an earlier Enter(): from -1, the next
    // Enter() would not connect.
    if (--_entered == 0) _chat.Close();
}

void WonderChatService::Connect() {
    const BackendConfig& servers = _config.Config().backendConfig;
    // Without cheat settings, or with cheats off, the live server is used.
    const ServerConfig& server =
        (_cheats && _cheats->CheatsEnabled ? servers.stagingConfig : servers.liveConfig).value();
    _chat.Close();
    _chat.Connect({{room}, server.serverUrl, server.serverPort});
}

void WonderChatService::join() {
    Log::info("Chat Connected");
    _chat.Join({room});
    OnJoined();
}

void WonderChatService::Send(const QString& message) {
    const Chat::ChatUser sender{_user.UserId, _alias.BackendUserName(), _alias.ImageKey()};
    _chat.Send({sender, {room}, message, DateTime(_clock.utc()).unixMilliseconds()});
}

Async<std::vector<ChatItemArgs>> WonderChatService::GetNewestMessages(int count) {
    return GetMessages(DateTime(_clock.utc()), count);
}

Async<std::vector<ChatItemArgs>> WonderChatService::GetMessages(DateTime timestamp, int count) {
    const Chat::ChatMessages history = co_await _chat.GetMessages(room, timestamp.unixMilliseconds(), count);
    std::vector<ChatItemArgs> items;
    for (const Chat::ChatMessage& message : history.messages)
        items.push_back(CreateChatItemArgs(message));
    co_return items;
}

ChatItemArgs WonderChatService::CreateChatItemArgs(const Chat::ChatMessage& message) const {
    const Chat::ChatUser& sender = message.user;
    const QString& text = message.message;
    const DateTime sent = fromUnixDate(message.timestamp);
    const QDateTime local = sent.local();
    Log::info("Recieved message: " + sender.userName + "/" + sender.imageURL + ": " + text + " at " +
              local.toUTC().toString("HH:mm"));
    // A text counts as a phrase or an emoji only if the configuration or the emoji list contains
    // it; any other text leaves both fields empty. The id is built from sender, time and text
    // alone, so converting equal data again gives the same id.
    return {
        .MessageId = QStringList{sender.userID, sent.toText(), text}.join('\n'),
        .IsMyMessage = sender.userID == _user.UserId.get(),
        .MessengerName = SocialConnectsService::GetNameFromBackendName(sender.userName, _localizer),
        .ImageURL = sender.imageURL,
        .Message = _config.Config().chatConfig.messages.contains(text) ? _localizer.Localize(text) : QString(),
        .Emoji = std::ranges::count(_emojis.Emojis, text, &EmojiData::Id) ? text : QString(),
        .TimeStamp = sent,
        .DateString = _localizer.Localize(dateTemplate, {local.toString("dd.MM."), local.toString("HH:mm")}),
    };
}

}
