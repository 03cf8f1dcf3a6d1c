/*
 * Turns changes in the tutorial's data into things on the screen. The constructor observes the key
 * step and the last reward and subscribes to finished steps. From then on followKeyStep adds or
 * removes one notification, and showReward sends a burst for each type with a positive amount. The
 * tutorial's data is only read here.
 */
#include "progression/tutorial/TutorialNews.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "progression/tutorial/TutorialService.h"
#include "rewards/displays/RewardTemplate.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/flights/Flights.h"

namespace Quillmere {

// _request is made once and the same shared object is used to add and to remove the panel, so both
// calls mean the same notification.
TutorialNews::TutorialNews(KingdomDataRepository& kingdom, TutorialService& tutorials, NotificationsData& notifications,
                           const Flights& flights, MessagingService& messages)
    : _steps(*kingdom.Data().TutorialsData),
      _tutorials(tutorials),
      _notifications(notifications),
      _flights(flights),
      _request(std::make_shared<NotificationData>(
          NotificationData{.Type = NotificationType::Tutorial,
                           .Icon = "advisor",
                           .TextKey = "notification.tutorial",
                           .Activate = [&tutorials] { tutorials.RequestKeyTutorialDisplay(); },
                           .Look = "GoalPanel.qml"})),
      _stepFinished(
          messages.subscribe(TutorialEvents::TutorialStepFinished, [this](const TutorialData&) { followKeyStep(); })) {
    TutorialsData& steps = *kingdom.Data().TutorialsData;
    steps.CurrentKeyTutorial.observe(this, &TutorialNews::followKeyStep);
    steps.LastTutorialReward.observe(this, &TutorialNews::showReward);
    // Brings the panel in line with a key step that is already set at the start.
    followKeyStep();
}

// Runs on finished steps too, because whether the tutorial is over is asked separately from the
// key step.
void TutorialNews::followKeyStep() {
    const bool isWanted = _steps.CurrentKeyTutorial.get() && !_tutorials.isOver();
    if (isWanted)
        _notifications.AddDisplayRequestedNotification(_request);
    else
        _notifications.RemoveDisplayRequestedNotification(_request);
}

void TutorialNews::showReward() {
    if (!_steps.LastTutorialReward.get()) return;
    for (const auto& [type, amount] : _steps.LastTutorialReward.get()->rewards) {
        // Written as a negation so that NaN is skipped along with zero and negative amounts.
        if (!(amount > 0)) continue;
        UIParticleAnimationTemplate burst;
        burst.effect = "ClaimFlight.qml";
        burst.particle = RewardTemplate::Of(type).RewardImage;
        _flights.fly(&burst, amount, {.type = UIParticleType::MenuParticle});
    }
}

}
