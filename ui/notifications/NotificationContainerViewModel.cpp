#include "ui/notifications/NotificationContainerViewModel.h"

#include "engine/scene/Stage.h"

namespace Quillmere {

NotificationContainerViewModel::NotificationContainerViewModel() {
    connect(this, &NotificationContainerViewModel::maximumChanged, this, [this] {
        if (isActive()) checkDisplayNotifications();
    });
}

void NotificationContainerViewModel::Construct(NotificationsData& notifications, TownData* town) {
    _notifications = &notifications;
    _town = town;
}

void NotificationContainerViewModel::started() {
    _notifications->DisplayRequestedNotificationsChange.add(this,
                                                            &NotificationContainerViewModel::checkDisplayNotifications);
    checkDisplayNotifications();
}

void NotificationContainerViewModel::checkDisplayNotifications() {
    dropWhatIsOver();
    keepAtMost(_maximalDisplayedNotifications);
    for (const auto& request : _notifications->RequestedDisplayNotifications()) {
        if (!isNotificationDataValid(request)) continue;
        if (request->Urgent) keepAtMost(std::max(_maximalDisplayedNotifications - 1, 0));
        if (std::ssize(_currentlyDisplayedNotifications) < _maximalDisplayedNotifications) display(request);
    }
    arrange();
}

void NotificationContainerViewModel::display(const NotificationsData::Request& request) {
    _currentlyDisplayedNotifications.emplace_back(
        &create<GameNotification>(container(), request->Look, object(), NotificationsData::Request(request)));
}

void NotificationContainerViewModel::dropWhatIsOver() {
    std::erase_if(_currentlyDisplayedNotifications, [this](const Ref<GameNotification>& panel) {
        if (panel && std::ranges::count(_notifications->RequestedDisplayNotifications(), panel->GetNotificationData()))
            return false;
        if (panel) panel->Leave();
        return true;
    });
}

/// The last ones go first. They come back when there is room again.
void NotificationContainerViewModel::keepAtMost(int count) {
    while (std::ssize(_currentlyDisplayedNotifications) > count) {
        stage().frames().destroy(_currentlyDisplayedNotifications.back()->object());
        _currentlyDisplayedNotifications.pop_back();
    }
}

void NotificationContainerViewModel::arrange() {
    auto panels = _currentlyDisplayedNotifications;
    std::ranges::stable_sort(panels, {}, [this](const Ref<GameNotification>& panel) {
        return _notificationTypesAllowed.indexOf(int(panel->GetNotificationData()->Type));
    });
    for (int position = 0; const auto& panel : panels)
        panel->SetPosition(position++);
}

bool NotificationContainerViewModel::isNotificationDataValid(const NotificationsData::Request& request) const {
    return _notificationTypesAllowed.contains(int(request->Type)) && (!request->Town || request->Town == _town) &&
           std::ranges::none_of(_currentlyDisplayedNotifications, [&](const Ref<GameNotification>& panel) {
               return panel->GetNotificationData() == request;
           });
}

}
