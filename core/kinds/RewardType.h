#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace RewardTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(RewardType)

/// The currencies and power-ups of which a reward can hold an amount.
enum class RewardType {
    Unset = 0,
    Diamonds = 10,
    BuildingMaterial = 20,
    EventfulDays = 30,
    TownTimeWarp = 40,
    RegionTimeWarp = 50,
    RetrainWorkers = 60,
    AdditionalBossTownHours = 70,
    ProducerCardFragment = 80,
    PremiumTime = 90,
};
Q_ENUM_NS(RewardType)
}
}
