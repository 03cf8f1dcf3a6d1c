import QtQuick
import Fernhallow

/// The menu's button, which is in every view of the game, and the menu that it opens. For a new player, only the
/// settings are available, and the button opens them directly.
Item {
    readonly property alias open: menu.open

    anchors.fill: parent

    InterfaceCanvas {
        id: canvas

        /// The progress of the sheet sliding in, from 0 to 1.
        property real presence: menu.open ? 1 : 0

        Behavior on presence { NumberAnimation { duration: 260; easing.type: Easing.OutCubic } }

        SideMenu { id: menu; onOpenChanged: if (menu.open) list.contentY = 0 }
        UnlockGate { id: gate; type: UnlockConditionType.SideMenu }
        SwipeDetector { active: gate.open && !menu.open; edge: 0.06; onSwipe: direction => menu.swipe(direction) }
        SwipeDetector { active: menu.open; onSwipe: direction => menu.swipe(direction) }
        UnlockGate { id: powerUps; type: UnlockConditionType.MenuPowerUpButton }
        ShopLink { id: shop }
        WonderNotification { id: wonder }
        Localized { id: heading; key: "menu.title" }

        /// The entries are a little lower where this lets the menu fit without scrolling.
        component Entry: MenuEntry {
            width: entries.width
            height: Math.max(56, Math.min(64, (list.height - pages.height - 12) / (entries.visibleChildren.length - 1) - entries.spacing))
        }

        CircleButton {
            x: canvas.menuCorner.x
            y: canvas.menuCorner.y
            icon: gate.open ? "menu" : "gear"
            badge: gate.open && entries.calls ? -1 : 0
            enabled: !gate.open || block.interactable
            // The open menu covers this button, but not yet when the second touch of a double tap comes.
            onClicked: if (!gate.open) menu.show(ViewKind.SettingsScreen); else if (!menu.open) menu.toggle()

            GlobalBlockableButton { id: block; blockableID: GlobalBlockableID.ToggleSideMenuButton }
            ScreenPositionSetter { key: ScreenPositionKey.SideMenuButton }
            UnlockBurst { gate: gate }
        }
        Rectangle {
            anchors.fill: parent
            color: Theme.veil
            opacity: canvas.presence
            visible: opacity > 0

            PressArea { anchors.fill: parent; enabled: menu.open; takesWheel: true; onTapped: menu.toggle() }
        }
        Panel {
            id: sheet

            width: Math.min(380, canvas.width - 72) + radius
            height: canvas.height
            x: -radius - (1 - canvas.presence) * width
            // The menu stays active while it is closed, for its entries tell the button when something needs attention.
            opacity: canvas.presence > 0 ? 1 : 0
            enabled: menu.open

            TitleText {
                id: title

                anchors { left: list.left; right: close.left; verticalCenter: close.verticalCenter }
                text: heading.text
            }
            CircleButton {
                id: close

                anchors { right: parent.right; top: parent.top; margins: 18 }
                width: 48
                height: 48
                tint: Theme.chip
                icon: "close"
                onClicked: menu.close()
            }
            Flickable {
                id: list

                anchors { fill: parent; leftMargin: sheet.radius + 20; rightMargin: 6; topMargin: 80 }
                contentHeight: entries.height + 12
                boundsBehavior: Flickable.StopAtBounds
                clip: true

                ScrollHint { list: list }
                Column {
                    id: entries

                    readonly property bool calls: Array.from(children).some(entry => entry.calls)

                    // Leaves room for the scroll bar at the edge.
                    width: list.width - 14
                    spacing: 8

                    Row {
                        spacing: 10

                        Entry {
                            id: stall

                            width: entries.width - (bag.visible ? bag.width + parent.spacing : 0)
                            icon: "shop"
                            key: "shop.title"
                            blockableID: GlobalBlockableID.SideMenuShopMenuButton
                            gate: UnlockConditionType.MenuShopButton
                            onClicked: menu.show(ViewKind.ShopScreen)
                        }
                        CircleButton {
                            id: bag

                            anchors.verticalCenter: parent.verticalCenter
                            visible: powerUps.open
                            enabled: stall.usable
                            tint: Theme.chip
                            icon: "bag"
                            onClicked: { shop.openPowerUps(); menu.close() }
                        }
                    }
                    Entry {
                        icon: "gift"
                        key: "dailyBonus.screen"
                        blockableID: GlobalBlockableID.SideMenuDailyBonusButton
                        gate: UnlockConditionType.DailyBonus
                        owned: presents.owned
                        waiting: presents.waiting
                        onClicked: menu.show(ViewKind.DailyBonusCardsScreen)

                        DailyBonusNotification { id: presents }
                    }
                    Entry {
                        icon: "blueprint"
                        key: "blueprints.title"
                        blockableID: GlobalBlockableID.SideMenuBluePrintsButton
                        gate: UnlockConditionType.BluePrints
                        waiting: plans.waiting
                        onClicked: menu.show(ViewKind.BluePrintsScreen)

                        BluePrintsNotification { id: plans }
                    }
                    Entry {
                        icon: "trophy"
                        key: "achievements.title"
                        blockableID: GlobalBlockableID.SideMenuAchievmentsMenuButton
                        gate: UnlockConditionType.Achievements
                        waiting: goals.claimable
                        onClicked: menu.show(ViewKind.AchievementsScreen)

                        UIAchievements { id: goals }
                    }
                    Entry {
                        icon: "wonder"
                        key: "wonder.title"
                        blockableID: GlobalBlockableID.SideMenuWonderButton
                        gate: UnlockConditionType.Wonder
                        ready: wonder.loaded
                        waiting: wonder.waiting
                        onClicked: menu.show(ViewKind.WonderView)
                    }
                    Entry {
                        visible: vip.points > 0
                        icon: "star"
                        key: "vip.title"
                        onClicked: ladder.open()

                        VIPPanel { id: vip }
                        VIPInfoButton { id: ladder }
                    }
                    Entry {
                        icon: "account"
                        key: "account.title"
                        waiting: account.waiting
                        onClicked: menu.show(ViewKind.AccountScreen)

                        AccountNotification { id: account }
                    }
                    Entry {
                        icon: "gear"
                        key: "settings.title"
                        blockableID: GlobalBlockableID.SideMenuSettingsButton
                        onClicked: menu.show(ViewKind.SettingsScreen)
                    }
                    Entry {
                        visible: moreGames.offered
                        icon: "play"
                        key: "promotion.moreGames"
                        blockableID: GlobalBlockableID.SideMenuMoreGamesButton
                        onClicked: moreGames.open()

                        MoreGamesButton { id: moreGames }
                    }
                    PageLinks { id: pages; width: parent.width; pages: ["urlImprint", "urlTerms", "urlPrivacy"] }
                }
            }
        }
    }
}
