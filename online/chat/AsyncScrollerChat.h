#pragma once

#include "ui/lists/VerticalAsyncScroller.h"

namespace Quillmere {

class WonderChatService;

/// The room's messages as ChatItemArgs, newest first: the history in pages, and live ones at the front.
class AsyncScrollerChat : public VerticalAsyncScroller {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(WonderChatService& chat) { _chat = &chat; }

protected:
    INJECT(AsyncScrollerChat)
    void created() override;
    Async<QVariantList> LoadItems(int startIndex, int number) override;
    QString identityOf(const QVariant& value) const override;

private:
    WonderChatService* _chat = nullptr;
};

}
