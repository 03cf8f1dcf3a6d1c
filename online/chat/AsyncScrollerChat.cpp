#include "online/chat/AsyncScrollerChat.h"

#include "online/chat/WonderChatService.h"

namespace Quillmere {

namespace {

/// Begins a millisecond earlier, so that the listed message is not loaded again.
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
    // What was said while the connection was down is only in the history.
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
