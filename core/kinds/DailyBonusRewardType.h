/*
 * Numbers the slots of a daily bonus card and registers them with Qt under names that QML can use.
 */
#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace DailyBonusRewardTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(DailyBonusRewardType)

/// The slots of a daily bonus card.
enum class DailyBonusRewardType {
    Unset = 0,
    SmallRevealed = 1,
    SmallHidden = 2,
    MediumRevealed = 3,
    MediumHidden = 4,
    LargeRevealed = 5,
};
Q_ENUM_NS(DailyBonusRewardType)
}
}
