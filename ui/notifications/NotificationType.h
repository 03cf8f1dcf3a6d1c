#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace NotificationTypeNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(NotificationType)

/// The types of notifications at the edge of the screen.
enum class NotificationType {
    Unset = 0,
    ActionEvent = 1,
    LevelUp = 2,
    Tutorial = 3,
    Shop = 4,
    VideoAdBonus = 5,
    EventfulDays = 6,
    BossTown = 7,
    BossTownReward = 8,
};
Q_ENUM_NS(NotificationType)
}
}
