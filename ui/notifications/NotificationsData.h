#pragma once

#include "engine/events/Event.h"
#include "ui/notifications/NotificationType.h"

#include <functional>
#include <memory>

namespace Quillmere {

class TownData;

/// Something that asks for the player's attention, for as long as it is listed. Equal ones are two all the same.
struct NotificationData {
    NotificationType Type;
    /// Only the view of this town shows it; all do when there is none.
    const TownData* Town = nullptr;
    QString Icon = {};
    QString TextKey = {};
    /// What happens when the player taps it.
    std::function<void()> Activate = {};
    /// Of its panel, which holds a GameNotification.
    QString Look = "NotificationPanel.qml";
    /// When the edge is full, others make room for it.
    bool Urgent = false;
};

/// What waits to be shown at the edge of the screen, in the order in which it came. Whoever adds something removes it
/// when it is over. Nothing of this is saved.
class NotificationsData {
public:
    using Request = std::shared_ptr<const NotificationData>;

    const std::vector<Request>& RequestedDisplayNotifications() const { return _requests; }

    /// Once; a second time changes nothing.
    void AddDisplayRequestedNotification(const Request& request);
    void RemoveDisplayRequestedNotification(const Request& request);
    void RemoveAllNotifications(NotificationType type);

    /// None when there is none. Of any town, unless one is given.
    Request Find(NotificationType type, const TownData* town = nullptr) const;

    Event<> DisplayRequestedNotificationsChange;

private:
    std::vector<Request> _requests;
};

}
