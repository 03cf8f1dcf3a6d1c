#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace ViewKindNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(ViewKind)

/// Full-screen menus and the tabs inside some of them. Their templates are found by these names.
enum class ViewKind {
    Undefined = 0,
    ShopScreen = 1,
    SettingsScreen = 2,
    AchievementsScreen = 3,
    BluePrintsScreen = 4,
    DailyBonusCardsScreen = 5,
    AccountScreen = 6,
    WonderTab = 7,
    ChatTab = 8,
    RankingTab = 9,
    WonderView = 10,
    SettingsScreenStandalone = 11,
    ShopInventoryTab = 100,
    ShopDiamandsTab = 101,
    ShopPremiumTab = 102,
    ShopDailyBonusTab = 103,
};
Q_ENUM_NS(ViewKind)
}
}
