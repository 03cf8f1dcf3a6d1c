#include "online/chat/ChatTabBadge.h"

#include "online/chat/WonderChatService.h"

namespace Quillmere {

void ChatTabBadge::started() {
    _chat->OnMessageReceived.add(*this, [this](const ChatItemArgs&) { show(true); });
    _viewStack->OnChange.add(*this, [this](ViewStack&, ViewKind) { show(_shown); });
}

void ChatTabBadge::show(bool hasNews) {
    const bool shown = hasNews && _viewStack->GetActiveViewType() != ViewKind::ChatTab;
    if (std::exchange(_shown, shown) != shown) emit shownChanged();
}

}
