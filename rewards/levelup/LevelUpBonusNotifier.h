#pragma once

#include "ui/notifications/NotificationsData.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

class PopupCreationService;
class PopupHandler;
class TownData;
class TownTemplateRepository;
class UnlockConditionsTemplateRepository;

/// Shows a notification when the open town has a bonus for new levels. A tap opens its popup.
class LevelUpBonusNotifier : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(TownData& town, const TownTemplateRepository& towns, const UnlockConditionsTemplateRepository& gates,
                   NotificationsData& notifications, PopupCreationService& popups, PopupHandler& popupHandler);

protected:
    INJECT(LevelUpBonusNotifier)
    void started() override;
    void tornDown() override { withdraw(); }

private:
    void check();
    void withdraw();
    void openPopup();

    TownData* _town = nullptr;
    const UnlockConditionsTemplateRepository* _gates = nullptr;
    NotificationsData* _notifications = nullptr;
    PopupCreationService* _popups = nullptr;
    PopupHandler* _popupHandler = nullptr;
    Ref<PopupViewModel> _popup;
    NotificationsData::Request _request; ///< listed while a bonus is pending
    Subscription _gate;
};

/// Tells the notification of a bonus that another level has increased it.
class LevelUpNotification : public Component {
    Q_OBJECT
    QML_ELEMENT
public:
    void Construct(TownData& town);

signals:
    void bonusGrown();

protected:
    INJECT(LevelUpNotification)
};

}
