#pragma once

#include "core/kinds/RewardType.h"

#include <QString>

namespace Quillmere {

/// How a kind of reward is shown.
struct RewardTemplate {
    RewardType Type;
    QString RewardImage; ///< an icon
    /// The key of a text with "{0}" for the amount. With ".name" appended it is the key of the singular name, with
    /// ".names" that of the word after a number.
    QString LocalizationID;

    /// Throws for a kind that cannot be granted.
    static const RewardTemplate& Of(RewardType type);
    /// Finds a template by name. Inventory items have the same names as the rewards that grant them.
    static const RewardTemplate& Of(const QString& kind);
};

}
