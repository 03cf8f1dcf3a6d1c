#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class WonderChatService;

/// Keeps the player in the chat's room while it is active.
class ChatPresence : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(WonderChatService& chat) { _chat = &chat; }

protected:
    INJECT(ChatPresence)
    void enabled() override;
    void disabled() override;

private:
    WonderChatService* _chat = nullptr;
};

}
