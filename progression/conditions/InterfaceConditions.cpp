#include "core/kinds/InventoryItemType.h"
#include "core/messages/MessageKeys.h"
#include "progression/conditions/ConditionInstaller.h"
#include "progression/conditions/GameCondition.h"
#include "ui/notifications/GameNotification.h"

namespace Quillmere {
namespace {

struct SideMenuOpenCondition : GameCondition {
    using GameCondition::GameCondition;

    void Activate() override {
        SetConditionFulfilled(kingdom().SideMenuOpen);
        on(GeneralEvents::MenuDisplay, [this](bool open) { SetConditionFulfilled(open); });
    }
};

struct PowerUpRolloutCondition : GameCondition {
    using GameCondition::GameCondition;

    bool _open = true;
    DESCRIBE(_open)

    void Activate() override {
        on(GeneralEvents::PowerUpRolloutOpen, [this](bool open) { SetConditionFulfilled(open == _open); });
    }
};

struct UnlockedManagerPopupOpenCondition : GameCondition {
    using GameCondition::GameCondition;

    bool _open = true;
    DESCRIBE(_open)

    void Activate() override {
        on(TownEvents::UnlockManagerPopupOpen, [this](bool open) { SetConditionFulfilled(open == _open); });
    }
};

struct MaximizeEfficiencySelectedCondition : GameCondition {
    using GameCondition::GameCondition;

    bool _select = false;
    DESCRIBE(_select)

    void Activate() override {
        on(TownEvents::MaximizeEfficiencySelected,
           [this](bool selected) { SetConditionFulfilled(selected == _select); });
    }
};

struct BuildingSelectedCondition : GameCondition {
    using GameCondition::GameCondition;

    QString _selectableID;
    DESCRIBE(_selectableID)

    void Activate() override {
        on(TownEvents::BuildingSelected,
           [this](const QString& selected) { SetConditionFulfilled(selected == _selectableID); });
    }
};

struct ItemSelectedCondition : GameCondition {
    using GameCondition::GameCondition;

    InventoryItemType _itemType = InventoryItemType::Unset;
    bool _select = false;
    DESCRIBE(_itemType, _select)

    void Activate() override {
        SetConditionFulfilled(false);
        on(GeneralEvents::ItemSelected, [this](InventoryItemType type, bool selected) {
            if (type == _itemType) SetConditionFulfilled(selected == _select);
        });
    }
};

struct PopupCloseButtonTapedCondition : GameCondition {
    using GameCondition::GameCondition;
    void Activate() override {
        on(GeneralEvents::PopupCloseButtonTaped, [this] { pulse(); });
    }
};

struct PopupCollectButtonTapedCondition : GameCondition {
    using GameCondition::GameCondition;
    void Activate() override {
        on(GeneralEvents::PopupCollectButtonTaped, [this] { pulse(); });
    }
};

struct KingdomNavigationMenuButtonUnlockedCondition : GameCondition {
    using GameCondition::GameCondition;
    void Activate() override {
        on(GeneralEvents::KingdomNavigationMenuButtonUnlocked, [this] { SetConditionFulfilled(true); });
    }
};

/// The player tapped a notification of this kind.
struct NotificationActivatedCondition : GameCondition {
    using GameCondition::GameCondition;

    NotificationType _type = NotificationType::Unset;
    DESCRIBE(_type)

    void Activate() override {
        on(GeneralEvents::NotificationActivated, [this](GameNotification& notification) {
            if (notification.GetNotificationData()->Type == _type) pulse();
        });
    }
};

}

void addInterfaceConditions(ConditionKinds& kinds) {
    kinds.add<SideMenuOpenCondition, PowerUpRolloutCondition, UnlockedManagerPopupOpenCondition,
              MaximizeEfficiencySelectedCondition, BuildingSelectedCondition, ItemSelectedCondition,
              PopupCloseButtonTapedCondition, PopupCollectButtonTapedCondition,
              KingdomNavigationMenuButtonUnlockedCondition, NotificationActivatedCondition>();
}

}
