import QtQuick
import Fernhallow

/// What every button is made of: it gives under the finger, springs back, and says `clicked`.
/// The finger may miss it a little: what takes the touch is never smaller than `Theme.touch`.
Item {
    id: pressable

    readonly property alias down: area.pressed
    readonly property alias hovered: area.containsMouse
    property real give: 0.94
    property alias sound: button.sound

    /// The opacity of its pictures: they pale while it is locked. Its words stay readable.
    property real strength: enabled ? 1 : 0.5

    signal clicked

    scale: down ? give : 1

    Behavior on scale {
        NumberAnimation {
            duration: pressable.down ? 70 : Theme.calm
            easing { type: pressable.down ? Easing.OutQuad : Easing.OutBack; overshoot: 4 }
        }
    }

    MouseArea {
        id: area

        anchors.centerIn: parent
        width: Math.max(parent.width, Theme.touch)
        height: Math.max(parent.height, Theme.touch)
        hoverEnabled: true
        onClicked: button.click()
    }
    AnimatedButton { id: button; onClicked: pressable.clicked() }
}
