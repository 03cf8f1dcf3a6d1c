import QtQuick
import Fernhallow

/// A button that says what it does and, below, what that costs.
Pressable {
    id: button

    property string text
    /// A small line about what it brings.
    property string note
    property string icon
    property string price
    /// It hands something over: it is golden, and `price` is what the player gets.
    property bool gives: false
    property color tint: gives ? Theme.money : Theme.yes
    property bool affordable: true
    /// How much lighter than its colour it is now. An animation of `tint` would hold up the change of colours.
    property real glow: 1
    readonly property real edge: 8
    readonly property color colour: affordable ? tint : Theme.chip
    /// White cannot be read on gold.
    readonly property color ink: !affordable ? Theme.softText : Qt.colorEqual(tint, Theme.money) ? Theme.text : Theme.lightText

    implicitWidth: Math.max(128, lines.implicitWidth + 2 * Theme.gap)
    implicitHeight: (icon || price ? 92 : 64) + (note ? 14 : 0)
    give: 0.97
    sound: affordable ? "button" : "error"
    opacity: 1
    transform: Translate { id: sway }
    onClicked: if (!affordable) refusal.restart()

    // It shakes its head at who can't pay
    SequentialAnimation {
        id: refusal

        NumberAnimation { target: sway; property: "x"; to: 7; duration: 50 }
        NumberAnimation { target: sway; property: "x"; to: -7; duration: 90 }
        NumberAnimation { target: sway; property: "x"; to: 5; duration: 80 }
        NumberAnimation { target: sway; property: "x"; to: 0; duration: 60 }
    }

    Rectangle {
        anchors.fill: parent
        radius: face.radius
        color: Qt.darker(face.color, 1.28)
    }
    Rectangle {
        id: face

        property color shade: !button.enabled ? Theme.idle : button.hovered ? Qt.lighter(button.colour, 1.05) : button.colour

        width: parent.width
        height: parent.height - button.edge
        y: button.down ? button.edge * 0.7 : 0
        radius: Math.min(20, height / 2)
        color: Qt.lighter(shade, button.glow)

        Behavior on y { NumberAnimation { duration: 70 } }
        Behavior on shade { ColorAnimation { duration: Theme.quick } }

        Column {
            id: lines

            anchors.centerIn: parent
            spacing: button.note ? 0 : 2

            BodyText {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: text
                text: button.text
                width: Math.min(implicitWidth, face.width - Theme.gap)
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.smallText
                font.pixelSize: 22
                strong: true
                color: button.ink
            }
            BodyText {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: text
                text: button.note
                font.pixelSize: Theme.smallText
                color: button.ink
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: button.icon || button.price
                spacing: 6

                Icon { visible: name; name: button.icon; size: 32 }
                BodyText {
                    height: 32
                    visible: text
                    text: button.gives && button.price ? "+" + button.price : button.price
                    font.pixelSize: Theme.largeText
                    strong: true
                    color: button.affordable ? button.ink : Theme.warning
                }
            }
        }
    }
}
