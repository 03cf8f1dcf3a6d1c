import QtQuick
import Fernhallow

/// All goals of the game, and the diamonds for them.
ScreenSheet {
    view: View { type: ViewKind.AchievementsScreen }
    title: heading.text
    widest: 1120
    aside: [
        Chip { anchors.verticalCenter: parent.verticalCenter; icon: "star-full"; text: summary.completed + " / " + summary.count },
        Pill {
            id: diamonds

            anchors.verticalCenter: parent.verticalCenter
            width: 124
            icon: "diamond"
            text: stock.amount

            CurrencyDisplay { id: stock; stock: CurrencyDisplay.Diamonds; onBlink: hop.restart() }
            Bounce { id: hop; target: diamonds }
        }
    ]

    UIAchievements { id: summary }
    Localized { id: heading; key: "achievements.title" }
    UIParticleSpawner {
        id: flight

        type: UIParticleType.MenuParticle
        animationTemplate: UIParticleAnimationTemplate { particle: "diamond"; particleLifetime: 0.4 }
    }

    ActionButton {
        width: parent.width
        visible: platform.offered
        tint: platform.signedIn ? Theme.yes : Theme.workers
        onClicked: platform.click()

        OnlineAchievementsShowUIButton { id: platform }
        Row {
            anchors { centerIn: parent; verticalCenterOffset: -4 }
            spacing: 10

            Icon { name: platform.icon; size: 36 }
            BodyText { height: 36; text: platform.name; font.pixelSize: 22; strong: true; color: Theme.ink }
        }
    }
    Grid {
        id: grid

        width: parent.width
        columns: width > 860 ? 2 : 1
        spacing: 12

        Repeater {
            model: summary.ids
            AchievementCard {
                width: (grid.width - (grid.columns - 1) * grid.spacing) / grid.columns
                onRewarded: (place, amount) => flight.spawnBetween(place, diamonds, amount)
            }
        }
    }
}
