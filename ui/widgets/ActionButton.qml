import QtQuick
import Fernhallow

/// A button with its action and, below, the price.
Pressable {
    id: button

    property string text
    /// A small line about the gain.
    property string note
    /// The icon of who or what does the work. Stands before the price.
    property string portrait
    property string icon
    property string price
    /// Whether the button gives the player something: it is then golden, and `price` is the gain.
    property bool gives: false
    property color tint: gives ? Theme.money : Theme.yes
    property bool affordable: true
    /// The factor by which the button is lighter than its colour. It is animated instead of `tint`, whose changes an
    /// animation would delay.
    property real glow: 1
    readonly property real edge: 8
    readonly property color colour: affordable ? tint : Theme.chip
    readonly property color ink: !enabled || affordable ? Theme.inkOn(face.color) : Theme.softText

    implicitWidth: Math.max(128, lines.implicitWidth + 2 * Theme.gap)
    implicitHeight: (icon || price || portrait ? 92 : 64) + (note ? 14 : 0)
    give: 0.97
    sound: affordable ? "button" : "error"
    transform: Translate { id: sway }
    onClicked: if (!affordable) refusal.restart()

    // Shakes the button when the player can't pay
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
                width: Math.min(implicitWidth, face.width - 1.5 * Theme.gap)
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
                scale: Math.min(1, (face.width - 2 * Theme.gap) / implicitWidth)
                visible: button.icon || button.price || button.portrait
                spacing: 6

                Rectangle {
                    width: 42
                    height: 42
                    radius: 21
                    visible: button.portrait
                    color: Theme.inset

                    Icon { anchors.centerIn: parent; name: button.portrait; size: 40; opacity: button.strength }
                }
                Icon {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: name
                    name: button.icon
                    size: button.portrait ? 26 : 32
                    opacity: button.strength
                }
                BodyText {
                    anchors.verticalCenter: parent.verticalCenter
                    height: 32
                    visible: text
                    text: button.gives && button.price ? "+" + button.price : button.price
                    font.pixelSize: Theme.largeText
                    strong: true
                    color: !button.enabled || button.affordable ? button.ink : Theme.deepWarning
                }
            }
        }
    }
}
