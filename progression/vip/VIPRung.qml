import QtQuick
import Fernhallow

/// One VIP level: what it allows a day, and the way there.
Rectangle {
    id: rung

    required property var modelData
    /// The player has so many.
    property int points
    readonly property var signs: [
        { use: "Distribute", icon: "worker" }, { use: "Maximize", icon: "hammer" },
        { use: "RetrainWorkers", icon: "refresh" }, { use: "TownTimeWarp", icon: "hourglass" }
    ]

    height: 84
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
        anchors { left: medal.right; leftMargin: 14; right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        spacing: 8
        opacity: rung.modelData.reached ? 1 : 0.7

        Row {
            spacing: 16
            transformOrigin: Item.Left
            scale: Math.min(1, parent.width / width)

            Repeater {
                model: rung.signs
                Row {
                    required property var modelData

                    spacing: 5

                    Icon { name: parent.modelData.icon; size: 28 }
                    BodyText { height: 28; strong: true; text: rung.modelData.uses[parent.modelData.use] }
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
