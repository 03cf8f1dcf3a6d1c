#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class KingdomDataRepository;
class MessagingService;
class TutorialFactory;

/// Shows the steps of the tutorial in the item of this component.
class TutorialPlace : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(TutorialFactory& views, KingdomDataRepository& kingdom, MessagingService& messages);

signals:
    /// Raised when the open town has reached a new level.
    void townGrown();

protected:
    INJECT(TutorialPlace)

private:
    Subscription _levels;
};

}
