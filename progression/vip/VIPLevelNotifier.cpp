#include "progression/vip/VIPLevelNotifier.h"

#include "progression/vip/VIPService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

VIPLevelNotifier::VIPLevelNotifier(VIPService& vip, NotificationsData& notifications, PopupCreationService& popups,
                                   PopupHandler& popupHandler)
    : _vip(vip), _notifications(notifications), _level(vip.Level()) {
    _request = std::make_shared<NotificationData>(NotificationData{
        .Type = NotificationType::Shop,
        .Icon = "star",
        .TextKey = "notification.vipLevel",
        .Activate =
            [&] {
                notifications.RemoveAllNotifications(NotificationType::Shop);
                popupHandler.RequestDisplayPopup(popups.CreateVIPLevelsPopup());
            },
        .Urgency = 1,
    });
    vip.OnPointsChange.add(this, &VIPLevelNotifier::check);
}

void VIPLevelNotifier::check() {
    const int before = std::exchange(_level, _vip.Level());
    if (_level == before) return;
    // The former request is removed first, so that the panel slides in again at every new level.
    _notifications.RemoveDisplayRequestedNotification(_request);
    if (_level > before) _notifications.AddDisplayRequestedNotification(_request);
}

}
