#include "ui/notifications/NotificationsData.h"

namespace Quillmere {

void NotificationsData::AddDisplayRequestedNotification(const Request& request) {
    if (std::ranges::count(_requests, request)) return;
    _requests.push_back(request);
    DisplayRequestedNotificationsChange();
}

void NotificationsData::RemoveDisplayRequestedNotification(const Request& request) {
    if (std::erase(_requests, request)) DisplayRequestedNotificationsChange();
}

void NotificationsData::RemoveAllNotifications(NotificationType type) {
    if (std::erase_if(_requests, [&](const Request& request) { return request->Type == type; }))
        DisplayRequestedNotificationsChange();
}

NotificationsData::Request NotificationsData::Find(NotificationType type, const TownData* town) const {
    const auto found = std::ranges::find_if(
        _requests, [&](const Request& request) { return request->Type == type && (!town || request->Town == town); });
    return found == _requests.end() ? nullptr : *found;
}

}
