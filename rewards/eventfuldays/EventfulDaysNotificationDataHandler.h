#pragma once

#include "engine/events/Listener.h"
#include "ui/notifications/NotificationsData.h"

namespace Quillmere {

class EventfulDaysService;

/// Shows a countdown at the edge of the screen while eventful days last. When they are extended it slides in again.
class EventfulDaysNotificationDataHandler : public Listener {
public:
    EventfulDaysNotificationDataHandler(EventfulDaysService& eventfulDays, NotificationsData& notifications)
        : _eventfulDays(eventfulDays), _notifications(notifications) {}
    void Initialize();
    void Tick();

private:
    void withdraw();

    EventfulDaysService& _eventfulDays;
    NotificationsData& _notifications;
    NotificationsData::Request _currentNotificationData;
};

}
