#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace TownBlockableIDNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(TownBlockableID)

/// The controls and gestures that can be blocked in a town.
enum class TownBlockableID {
    TownCameraMove = 0,
    TownCameraZoom = 1,
    ProducerSelection = 2,
    ProducerDeselection = 3,
    UpgradeProducerOutputLevelButton = 4,
    UpgradeProducerWorkerLevelButton = 5,
    TapButton = 6,
    BuildProducerButton = 7,
    TownShopButton = 8,
    WorkerBuildingSelection = 9,
    WorkerBuildingDeselection = 10,
    TownHallSelection = 11,
    TownHallDeselection = 12,
    GoToTownHallButton = 13,
    MaximizeEfficiencyButton = 14,
    DistributeWorkersButton = 15,
    ActionEventNotification = 16,
    LevelUpNotification = 17,
    PowerUpRolloutButton = 18,
    PowerUpRolloutCloseButton = 19,
    WorkerBuildingDistributeWorkersButton = 20,
};
Q_ENUM_NS(TownBlockableID)
}
}
