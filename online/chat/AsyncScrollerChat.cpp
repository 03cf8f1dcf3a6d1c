#include "online/chat/AsyncScrollerChat.h"

#include "online/chat/WonderChatService.h"

namespace Quillmere {

namespace {

/// Loads the messages before a listed one. The history includes its time stamp, so the request asks for a millisecond
/// earlier.
Async<std::vector<ChatItemArgs>> messagesBefore(WonderChatService& chat, const QVariant& value, int number) {
    return chat.GetMessages(value.value<ChatItemArgs>().TimeStamp - std::chrono::milliseconds(1), number);
}

}

void AsyncScrollerChat::created() {
    _chat->OnMessageReceived.add(*this, [this](const ChatItemArgs& item) {
        if (!isActive()) return;
        Log::info("Message recieved");
        AddInBeginning(QVariant::fromValue(item), item.IsMyMessage);
    });
    // Messages that were sent while the connection was down are only in the history.
    _chat->OnJoined.add(*this, [this] { Reload(); });
}

Async<QVariantList> AsyncScrollerChat::LoadItems(int startIndex, int number) {
    auto request =
        startIndex == 0 ? _chat->GetNewestMessages(number) : messagesBefore(*_chat, Values()[startIndex - 1], number);
    const std::vector<ChatItemArgs> items = co_await request;
    QVariantList values;
    for (const ChatItemArgs& item : items)
        values << QVariant::fromValue(item);
    co_return values;
}

QString AsyncScrollerChat::identityOf(const QVariant& value) const { return value.value<ChatItemArgs>().MessageId; }

}
