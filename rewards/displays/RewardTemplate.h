#pragma once

#include "core/kinds/RewardType.h"

#include <QString>

namespace Quillmere {

/// How a kind of reward is shown.
struct RewardTemplate {
    RewardType Type;
    QString RewardImage; ///< an icon
    /// A text with "{0}" for the amount. ".name" after it gives the name of one, ".names" the word after a number.
    QString LocalizationID;

    /// Throws for a kind that nobody can be given.
    static const RewardTemplate& Of(RewardType type);
    /// Items are called like the rewards that give them.
    static const RewardTemplate& Of(const QString& kind);
};

}
