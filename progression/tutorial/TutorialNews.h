#pragma once

#include "ui/notifications/NotificationsData.h"

namespace Quillmere {

class KingdomDataRepository;
class MessagingService;
class TutorialService;
class TutorialsData;
class UIParticleAnimationDataCreationService;
class UIParticleAnimationsDataRepository;

/// What of the tutorial is seen beside its steps: the last important one waits at the edge of the screen until all
/// is over, and rewards burst out in the middle.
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
