#pragma once

#include "ui/notifications/NotificationsData.h"

namespace Quillmere {

class Flights;
class KingdomDataRepository;
class MessagingService;
class TutorialService;
class TutorialsData;

/// Shows the news of the tutorial beside its steps: a panel at the edge of the screen leads to the last important step
/// until the tutorial is over, and rewards burst out in the middle.
class TutorialNews : public Listener {
public:
    TutorialNews(KingdomDataRepository& kingdom, TutorialService& tutorials, NotificationsData& notifications,
                 const Flights& flights, MessagingService& messages);

private:
    void followKeyStep();
    void showReward();

    const TutorialsData& _steps;
    TutorialService& _tutorials;
    NotificationsData& _notifications;
    const Flights& _flights;
    const NotificationsData::Request _request;
    Subscription _stepFinished;
};

}
