#pragma once

#include "ui/views/ViewStack.h"

namespace Quillmere {

class WonderChatService;

/// Shows that a message has arrived while another tab was open.
class ChatTabBadge : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::ViewStack* viewStack MEMBER _viewStack REQUIRED)
    Q_PROPERTY(bool shown MEMBER _shown NOTIFY shownChanged)
public:
    void Construct(WonderChatService& chat) { _chat = &chat; }

signals:
    void shownChanged();

protected:
    INJECT(ChatTabBadge)
    void started() override;

private:
    void show(bool hasNews);

    WonderChatService* _chat = nullptr;
    ViewStack* _viewStack = nullptr;
    bool _shown = false;
};

}
