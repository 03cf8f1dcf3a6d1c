#pragma once

#include "engine/events/Event.h"
#include "ui/notifications/NotificationType.h"

#include <functional>
#include <memory>

namespace Quillmere {

class TownData;

/// A notification, which is shown as long as it is listed. Two requests with equal data are different notifications.
struct NotificationData {
    NotificationType Type;
    /// The town in whose view it is shown, or null for all views.
    const TownData* Town = nullptr;
    QString Icon = {};
    QString TextKey = {};
    /// The action that runs when the player taps it.
    std::function<void()> Activate = {};
    /// The look of its panel, which must contain a GameNotification.
    QString Look = "NotificationPanel.qml";
    /// It replaces those of a lower urgency when there is no more room. News that can wait have 1, and what is over
    /// soon has 2.
    int Urgency = 0;
};

/// The requested notifications at the edge of the screen, in the order of the requests. The code that adds a
/// notification must also remove it. Nothing of this is saved.
class NotificationsData {
public:
    using Request = std::shared_ptr<const NotificationData>;

    const std::vector<Request>& RequestedDisplayNotifications() const { return _requests; }

    /// Adds a request. Adding it a second time has no effect.
    void AddDisplayRequestedNotification(const Request& request);
    void RemoveDisplayRequestedNotification(const Request& request);
    void RemoveAllNotifications(NotificationType type);

    /// Finds a notification of this type, in any town unless one is given. Null when there is none.
    Request Find(NotificationType type, const TownData* town = nullptr) const;

    Event<> DisplayRequestedNotificationsChange;

private:
    std::vector<Request> _requests;
};

}
