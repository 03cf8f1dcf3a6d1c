#pragma once

#include "engine/scene/Component.h"

namespace Quillmere {

class KingdomDataRepository;
class MessagingService;
class TutorialFactory;

/// The steps of the tutorial are shown in the item that this stands on.
class TutorialPlace : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(TutorialFactory& views, KingdomDataRepository& kingdom, MessagingService& messages);

signals:
    /// The open town has a new level.
    void townGrown();

protected:
    INJECT(TutorialPlace)

private:
    Subscription _levels;
};

}
