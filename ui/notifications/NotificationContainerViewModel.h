#pragma once

#include "ui/notifications/GameNotification.h"

namespace Quillmere {

/// Shows the notifications that its view accepts on the item that it stands on, as many as there is room for.
class NotificationContainerViewModel : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The accepted types, in the order of their panels.
    Q_PROPERTY(QList<int> notificationTypesAllowed MEMBER _notificationTypesAllowed)
    Q_PROPERTY(int maximalDisplayedNotifications MEMBER _maximalDisplayedNotifications NOTIFY maximumChanged)
public:
    NotificationContainerViewModel();
    void Construct(NotificationsData& notifications, TownData* town);

signals:
    void maximumChanged();

protected:
    INJECT(NotificationContainerViewModel)
    void started() override;

private:
    void checkDisplayNotifications();
    void dropWhatIsOver();
    /// The notifications that there is room for: urgent ones first, then in the order in which they came.
    std::vector<NotificationsData::Request> wantedRequests() const;
    void display(const NotificationsData::Request& request);
    void arrange();
    bool isForThisPlace(const NotificationData& data) const;
    bool isDisplayed(const NotificationsData::Request& request) const;

    NotificationsData* _notifications = nullptr;
    const TownData* _town = nullptr;
    QList<int> _notificationTypesAllowed;
    int _maximalDisplayedNotifications = 3;
    std::vector<Ref<GameNotification>> _currentlyDisplayedNotifications; ///< in the order in which they were shown
};

}
