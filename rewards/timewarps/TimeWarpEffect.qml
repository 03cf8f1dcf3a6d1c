import QtQuick
import Fernhallow

/// The animation of a time warp: sun and moon quickly cross the sky, and the hands of a big clock race.
Item {
    id: effect

    readonly property int days: 2
    readonly property int span: 2200
    /// The number of days that have passed in the animation.
    property real time: 0
    readonly property real night: Math.max(0, Math.min(1, 0.5 - 1.4 * Math.cos(2 * Math.PI * time)))
    readonly property real reach: Math.min(width, height) * 0.42
    property real presence: 0

    anchors.fill: parent
    opacity: presence

    OneTimeUIAnimation { timeTillDestruct: effect.span / 1000 }

    NumberAnimation on time { from: 0; to: effect.days; duration: effect.span; easing.type: Easing.InOutQuad }
    SequentialAnimation on presence {
        NumberAnimation { to: 1; duration: Theme.calm }
        PauseAnimation { duration: effect.span - 2 * Theme.calm }
        NumberAnimation { to: 0; duration: Theme.calm }
    }

    Rectangle {
        anchors.fill: parent
        color: "#2b3566"
        opacity: 0.62 * effect.night
    }
    Rectangle {
        anchors.fill: parent
        color: Theme.sun
        opacity: 0.25 * (1 - effect.night)
    }
    Repeater {
        model: [{ icon: "sun", turn: 0 }, { icon: "moon", turn: 0.5 }]

        Icon {
            required property var modelData
            readonly property real angle: 2 * Math.PI * (effect.time + modelData.turn)

            name: modelData.icon
            size: 88
            x: effect.width / 2 - effect.width * 0.42 * Math.sin(angle + Math.PI) - size / 2
            y: effect.height * 0.56 - effect.reach * Math.cos(angle) - size / 2
            opacity: Math.max(0, Math.min(1, 0.4 + 2 * Math.cos(angle)))
        }
    }
    Rectangle {
        id: clock

        anchors.centerIn: parent
        anchors.verticalCenterOffset: effect.height * 0.08
        width: Math.min(220, effect.width * 0.4)
        height: width
        radius: width / 2
        color: Theme.panel
        border { color: Theme.beam; width: width * 0.06 }
        scale: 0.6 + 0.4 * effect.presence

        Repeater {
            model: 12

            Rectangle {
                required property int index

                x: (clock.width - width) / 2
                y: clock.width * 0.1
                width: clock.width * 0.03
                height: clock.width * (index % 3 ? 0.05 : 0.09)
                radius: width / 2
                color: Theme.softText
                transform: Rotation {
                    origin { x: clock.width * 0.015; y: clock.width * 0.4 }
                    angle: index * 30
                }
            }
        }
        Repeater {
            model: [{ length: 0.22, turns: 2 }, { length: 0.33, turns: 24 }]

            Rectangle {
                required property var modelData

                x: (clock.width - width) / 2
                y: clock.height / 2 - height + width / 2
                width: clock.width * 0.05
                height: clock.width * modelData.length
                radius: width / 2
                color: Theme.text
                transform: Rotation {
                    origin { x: clock.width * 0.025; y: clock.width * (modelData.length - 0.025) }
                    angle: 360 * effect.time * modelData.turns / effect.days
                }
            }
        }
        Rectangle {
            anchors.centerIn: parent
            width: clock.width * 0.1
            height: width
            radius: width / 2
            color: Theme.warning
        }
    }
}
