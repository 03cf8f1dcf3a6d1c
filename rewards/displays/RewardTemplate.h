#pragma once

#include "core/kinds/RewardType.h"

#include <QString>

namespace Quillmere {

/// How a kind of reward is shown.
struct RewardTemplate {
    QString RewardImage;    ///< an icon
    QString LocalizationID; ///< its name

    /// Throws for a kind that nobody can be given.
    static const RewardTemplate& Of(RewardType type);
    /// Items are called like the rewards that give them.
    static const RewardTemplate& Of(const QString& kind);
};

}
