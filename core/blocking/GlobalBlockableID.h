#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace Quillmere {
inline namespace GlobalBlockableIDNames {
Q_NAMESPACE
QML_NAMED_ELEMENT(GlobalBlockableID)

/// Controls of menus and popups that can be blocked.
enum class GlobalBlockableID {
    Unset = -1,
    ToggleSideMenuButton = 0,
    AddDiamondsButton = 1,
    SideMenuAchievmentsMenuButton = 2,
    SideMenuShopMenuButton = 3,
    SideMenuKingdomButton = 4,
    SideMenuBackToTownButton = 5,
    SideMenuSettingsButton = 6,
    PopupSubmitButton = 7,
    PopupCloseButton = 8,
    PopupDeclineButton = 9,
    PopupWatchAdButton = 10,
    ShopNotification = 11,
    TutorialNotification = 12,
    SideMenuMoreGamesButton = 13,
    AdBonusNotification = 14,
    BackAction = 15,
    VIPInfoShopButton = 16,
    SideMenuSwipe = 17,
    SideMenuBluePrintsButton = 18,
    SideMenuDailyBonusButton = 19,
    SideMenuWonderButton = 20,
};
Q_ENUM_NS(GlobalBlockableID)
}
}
