/*
 * Numbers the gates that are opened during play and registers them for QML, so that code and looks
 * can name the same gate. The numbers run without gaps from 0 to 24.
 */
#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace UnlockConditionTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(UnlockConditionType)

/// The gates of features and controls that the player opens step by step.
enum class UnlockConditionType {
    // Zero is a real gate, so "none" is -1 and has to be set explicitly: a zero-initialised value
    // means ShopCondition.
    Unset = -1,
    ShopCondition = 0,
    ActionEventsCondition = 1,
    LevelUpBoniCondition = 2,
    TownTokenUnderConstructionPanel = 3,
    PromotionNotification = 4,
    OutputUpgradeButton = 5,
    WorkerUpgradeButton = 6,
    TownLevelIcon = 7,
    SideMenu = 8,
    TownZoom = 9,
    TownScrolling = 10,
    ProductPaths = 11,
    ProducerFocusOnSelection = 12,
    ProducerEfficiencyDisplay = 13,
    KingdomMenuButton = 14,
    MenuShopButton = 15,
    MenuPowerUpButton = 16,
    RealyWantToBuildTownPopup = 17,
    BuildTownInstantlyButton = 18,
    VideoAdProductionBonusNotification = 19,
    BuildMaterial = 20,
    DailyBonus = 21,
    BluePrints = 22,
    Achievements = 23,
    Wonder = 24,
};
Q_ENUM_NS(UnlockConditionType)
}
}
