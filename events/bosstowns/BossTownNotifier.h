#pragma once

#include "ui/notifications/NotificationsData.h"

namespace Quillmere {

class BossTownData;
class BossTownService;
class PopupCreationService;
class PopupHandler;
struct BossTownTemplates;

/// Shows notifications about the run of every boss town, and about rewards that can be claimed there.
class BossTownNotifier : public Listener {
public:
    BossTownNotifier(const BossTownService& bossTowns, const BossTownTemplates& templates,
                     NotificationsData& notifications, PopupCreationService& popups, PopupHandler& popupHandler)
        : _bossTowns(bossTowns),
          _templates(templates),
          _notifications(notifications),
          _popups(popups),
          _popupHandler(popupHandler) {}

    void Initialize();

private:
    void tellOfRewards(const TownData& town, BossTownData& bossTown);

    const BossTownService& _bossTowns;
    const BossTownTemplates& _templates;
    NotificationsData& _notifications;
    PopupCreationService& _popups;
    PopupHandler& _popupHandler;
};

}
