#pragma once

#include "ui/notifications/NotificationsData.h"

namespace Quillmere {

class KingdomDataRepository;
class MessagingService;
class TutorialService;
class TutorialsData;
class UIParticleAnimationDataCreationService;
class UIParticleAnimationsDataRepository;

/// Shows the news of the tutorial beside its steps: a panel at the edge of the screen leads to the last important step
/// until the tutorial is over, and rewards burst out in the middle.
class TutorialNews : public Listener {
public:
    TutorialNews(KingdomDataRepository& kingdom, TutorialService& tutorials, NotificationsData& notifications,
                 UIParticleAnimationsDataRepository& flights, UIParticleAnimationDataCreationService& creation,
                 MessagingService& messages);

private:
    void followKeyStep();
    void showReward();

    const TutorialsData& _steps;
    TutorialService& _tutorials;
    NotificationsData& _notifications;
    UIParticleAnimationsDataRepository& _flights;
    const UIParticleAnimationDataCreationService& _creation;
    const NotificationsData::Request _request;
    Subscription _stepFinished;
};

}
