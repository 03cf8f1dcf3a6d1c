/*
 * Numbers the inventory items for C++ and QML. UsageType gives these four the same numbers,
 * RewardType different ones.
 */
#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace InventoryItemTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(InventoryItemType)

/// The kinds of items in the inventory.
enum class InventoryItemType {
    Unset = 0,
    TownTimeWarp = 1,
    RegionTimeWarp = 2,
    EventfulDays = 3,
    RetrainWorkers = 4,
};
Q_ENUM_NS(InventoryItemType)
}
}
