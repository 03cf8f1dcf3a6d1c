#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace ScreenPositionKeyNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(ScreenPositionKey)

/// The fixed places on screen that effects fly to and fingers point at.
/// Buildings have the name of their `ProducerType`, items that of their `InventoryItemType`.
enum class ScreenPositionKey {
    TownMoneyAmountIcon = 0,
    TownWorkerAmountIcon = 1,
    TownDiamondsAmountIcon = 2,
    TownLevelIcon = 3,
    TownGloryIcon = 4,
    SinglePointerPosition = 5,
    ProducerDetailsMoneyPerTickIcon = 6,
    ProducerDetailsGloryPerTickIcon = 7,
    TutorialPopupAdvisorHead = 8,
    Center = 9,
    PopupMoneyIcon = 10,
    PopupWorkerIcon = 11,
    LevelUpNotification = 12,
    ActionEventNotification = 13,
    ShopNotification = 14,
    TutorialNotification = 15,
    PopupCollectButton = 16,
    VideoAdProductionBonusNotification = 17,
    EventfulDaysNotification = 18,
    BuildingMaterialIcon = 19,
    RegionTown = 20, ///< followed by "_" and the town's location id
    MaximizeEfficiencyButton = 21,
    DistributeWorkersButton = 22,
    BossTownNotification = 23,
    BossTownRewardNotification = 24,
    ProducerUIUpgradeButton = 25,
    ProducerUIWorkerButton = 26,
    PowerupsTownHallButton = 27,
    SideMenuButton = 28,
    ToKingdomButton = 29,
};
Q_ENUM_NS(ScreenPositionKey)
}
}
