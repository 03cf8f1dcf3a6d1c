import QtQuick
import Fernhallow

/// One VIP level in the list: its daily uses, and the player's progress towards it.
Rectangle {
    id: rung

    required property var modelData
    /// The player's VIP points.
    property int points
    readonly property var signs: [
        { use: "Distribute", icon: "worker", key: "vip.use.Distribute" },
        { use: "Maximize", icon: "hammer", key: "vip.use.Maximize" },
        { use: "RetrainWorkers", icon: "hat", key: "powerup.RetrainWorkers" },
        { use: "TownTimeWarp", icon: "warp", key: "powerup.TownTimeWarp" },
        { use: "EventfulDays", icon: "lantern", key: "powerup.EventfulDays" },
        { use: "WonderDonate", icon: "tower", key: "vip.use.WonderDonate" },
        { use: "RegionTimeWarp", icon: "warp-region", key: "powerup.RegionTimeWarp" }
    ]

    height: lines.height + 24
    radius: Theme.innerCorner
    color: modelData.reached ? Theme.chip : Theme.inset

    Localized { id: way; key: "vip.diamonds"; parameters: [rung.points, rung.modelData.points] }

    Medal {
        id: medal

        anchors { left: parent.left; leftMargin: 14; verticalCenter: parent.verticalCenter }
        text: rung.modelData.level
        tint: rung.modelData.reached ? Theme.money : Theme.idle
    }
    Column {
        id: lines

        anchors { left: medal.right; leftMargin: 14; right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        spacing: 8

        Flow {
            id: uses

            width: parent.width

            Repeater {
                model: rung.signs

                Row {
                    id: use

                    required property var modelData

                    width: Math.floor(uses.width / Math.max(2, Math.floor(uses.width / 180)))
                    height: 28
                    spacing: 5

                    Localized { id: name; key: use.modelData.key }
                    Icon { name: use.modelData.icon; size: 24; opacity: rung.modelData.reached ? 1 : 0.5 }
                    BodyText { height: 24; strong: true; text: rung.modelData.uses[use.modelData.use] }
                    BodyText { height: 24; text: name.text; font.pixelSize: Theme.smallText; color: Theme.softText }
                }
            }
        }
        FillBar {
            visible: !rung.modelData.reached
            width: parent.width
            value: rung.modelData.progress
            text: way.text
        }
    }
}
