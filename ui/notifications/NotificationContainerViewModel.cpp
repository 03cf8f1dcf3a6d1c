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
    const std::vector<NotificationsData::Request> wanted = wantedRequests();
    std::erase_if(_currentlyDisplayedNotifications, [&](const Ref<GameNotification>& panel) {
        if (std::ranges::count(wanted, panel->GetNotificationData())) return false;
        stage().frames().destroy(panel->object());
        return true;
    });
    for (const auto& request : wanted)
        if (!isDisplayed(request)) display(request);
    arrange();
}

std::vector<NotificationsData::Request> NotificationContainerViewModel::wantedRequests() const {
    std::vector<NotificationsData::Request> wanted;
    for (const auto& request : _notifications->RequestedDisplayNotifications())
        if (isForThisPlace(*request)) wanted.push_back(request);
    std::ranges::stable_sort(wanted, std::greater(), [](const auto& request) { return request->Urgency; });
    const auto room = std::size_t(std::max(_maximalDisplayedNotifications, 0));
    wanted.resize(std::min(wanted.size(), room));
    return wanted;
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

void NotificationContainerViewModel::arrange() {
    auto panels = _currentlyDisplayedNotifications;
    std::ranges::stable_sort(panels, {}, [this](const Ref<GameNotification>& panel) {
        return _notificationTypesAllowed.indexOf(int(panel->GetNotificationData()->Type));
    });
    for (int position = 0; const auto& panel : panels)
        panel->SetPosition(position++);
}

bool NotificationContainerViewModel::isForThisPlace(const NotificationData& data) const {
    return _notificationTypesAllowed.contains(int(data.Type)) && (!data.Town || data.Town == _town);
}

bool NotificationContainerViewModel::isDisplayed(const NotificationsData::Request& request) const {
    return std::ranges::any_of(_currentlyDisplayedNotifications, [&](const Ref<GameNotification>& panel) {
        return panel->GetNotificationData() == request;
    });
}

}
