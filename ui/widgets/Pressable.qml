import QtQuick
import Fernhallow

/// The base of every button: it shrinks when it is pressed, springs back, and emits `clicked`. The area that accepts
/// touches is never smaller than `Theme.touch`.
Item {
    id: pressable

    readonly property alias down: area.pressed
    readonly property alias hovered: area.hovered
    property real give: 0.94
    property alias sound: button.sound
    /// Whether a click undoes what the last one did, so that a double tap must count once.
    property alias toggles: button.toggles

    /// Whether every tap counts, and at once. Other buttons ignore those within 0.07 s after a tap, and the rest of a
    /// double tap that began elsewhere.
    property bool prompt: false

    /// The opacity of its pictures, which are pale while the button is disabled. Its text stays readable.
    property real strength: enabled ? 1 : 0.5

    signal clicked

    scale: down ? give : 1

    Behavior on scale {
        NumberAnimation {
            duration: pressable.down ? 70 : Theme.calm
            easing { type: pressable.down ? Easing.OutQuad : Easing.OutBack; overshoot: 4 }
        }
    }

    PressArea {
        id: area

        anchors.centerIn: parent
        width: Math.max(parent.width, Theme.touch)
        height: Math.max(parent.height, Theme.touch)
        // Stays as large as it was, for a press at the edge would otherwise end outside of the shrunken button.
        scale: 1 / pressable.scale
        takesDoubleTap: pressable.prompt
        onClicked: button.click()
    }
    AnimatedButton { id: button; waitForAnimation: !pressable.prompt; onClicked: pressable.clicked() }
}
