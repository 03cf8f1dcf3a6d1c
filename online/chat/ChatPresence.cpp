#include "online/chat/ChatPresence.h"

#include "online/chat/WonderChatService.h"

namespace Quillmere {

void ChatPresence::enabled() { _chat->Enter(); }

void ChatPresence::disabled() { _chat->Leave(); }

}
