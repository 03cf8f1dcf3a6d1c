#include "events/bosstowns/BossTownNotifier.h"

#include "core/templates/FeatureTemplates.h"
#include "events/bosstowns/BossTownService.h"
#include "state/features/BossTownData.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void BossTownNotifier::Initialize() {
    for (const TownData* town : _bossTowns.GetBossTowns()) {
        _notifications.AddDisplayRequestedNotification(std::make_shared<NotificationData>(NotificationData{
            .Type = NotificationType::BossTown, .Town = town, .Look = "BossTownPanel.qml", .Urgency = 2}));
        tellOfRewards(*town, *_bossTowns.GetBossTownData(*town));
    }
}

void BossTownNotifier::tellOfRewards(const TownData& town, BossTownData& bossTown) {
    const auto request = std::make_shared<NotificationData>(NotificationData{
        .Type = NotificationType::BossTownReward,
        .Town = &town,
        .Icon = "trophy",
        .TextKey = "bossTown.rewards",
        .Activate = [&] { _popupHandler.RequestDisplayPopup(_popups.CreateBossTownRewardsPopup(bossTown)); },
        // The panel of the run counts them too.
        .Urgency = 1,
    });
    const auto check = [this, &bossTown, request] {
        // The former request is removed first, so that the panel slides in again at every change of the count.
        _notifications.RemoveDisplayRequestedNotification(request);
        if (bossTown.RewardsToClaim > 0) _notifications.AddDisplayRequestedNotification(request);
    };
    bossTown.RewardsToClaim.observe(*this, check);
    check();
}

}
