#pragma once

#include "core/kinds/InventoryItemType.h"
#include "core/kinds/RewardType.h"
#include "engine/data/Describe.h"

namespace Quillmere {

/// The icon, the texts and the item of a kind of reward, which the content defines.
struct RewardTemplate {
    RewardType Type = RewardType::Unset;
    QString RewardImage; ///< an icon
    /// The key of a text with "{0}" for the amount. With ".name" appended it is the key of the singular name, with
    /// ".names" that of the word after a number.
    QString LocalizationID;
    /// The item that is added to the inventory. For rewards without an item the reward service has code of its own.
    InventoryItemType Item = InventoryItemType::Unset;

    DESCRIBE(Type, RewardImage, LocalizationID, Item)

    /// Throws for a kind that cannot be granted.
    static const RewardTemplate& Of(RewardType type);
    /// Finds a template by name. Inventory items have the same names as the rewards that grant them.
    static const RewardTemplate& Of(const QString& kind);
};

}
