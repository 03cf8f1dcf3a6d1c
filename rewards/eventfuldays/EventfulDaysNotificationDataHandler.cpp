#include "rewards/eventfuldays/EventfulDaysNotificationDataHandler.h"

#include "rewards/eventfuldays/EventfulDaysService.h"

namespace Quillmere {

void EventfulDaysNotificationDataHandler::Initialize() {
    _eventfulDays.OnBonusTimeExtended.add(*this, [this](const auto&, const auto&) { withdraw(); });
}

void EventfulDaysNotificationDataHandler::Tick() {
    if (!_eventfulDays.IsBonusActive()) return withdraw();
    if (_currentNotificationData) return;
    _currentNotificationData = std::make_shared<NotificationData>(
        NotificationData{.Type = NotificationType::EventfulDays, .Look = "EventfulDaysPanel.qml"});
    _notifications.AddDisplayRequestedNotification(_currentNotificationData);
}

void EventfulDaysNotificationDataHandler::withdraw() {
    if (const auto request = std::exchange(_currentNotificationData, nullptr))
        _notifications.RemoveDisplayRequestedNotification(request);
}

}
