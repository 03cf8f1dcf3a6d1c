#pragma once

#include "ui/notifications/NotificationsData.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;
class VIPService;

/// Shows a notification of a new VIP level. A tap opens the list of levels.
class VIPLevelNotifier : public Listener {
public:
    VIPLevelNotifier(VIPService& vip, NotificationsData& notifications, PopupCreationService& popups,
                     PopupHandler& popupHandler);

private:
    void check();

    const VIPService& _vip;
    NotificationsData& _notifications;
    NotificationsData::Request _request;
    int _level;
};

}
