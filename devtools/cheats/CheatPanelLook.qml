import QtQuick
import Fernhallow
import Fernhallow.Devtools

/// The cheats beside the open side menu. Where the screen is too narrow for both, a button lays them over it.
InterfaceCanvas {
    id: canvas

    readonly property real besideMenu: width - 380 - 2 * margin
    readonly property bool fits: besideMenu >= 400
    property bool unfolded: false

    CheatPanel { id: panel; onShownChanged: canvas.unfolded = false }

    Loader {
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom; margins: canvas.margin }
        width: canvas.fits ? Math.min(canvas.besideMenu, 660) : canvas.width - 2 * canvas.margin
        active: panel.shown && (canvas.fits || canvas.unfolded)
        sourceComponent: Panel {
            TitleText { x: 20; y: 16; text: "Cheats" }
            Flickable {
                id: list

                anchors { fill: parent; margins: 20; topMargin: 72 }
                contentHeight: buttons.height
                boundsBehavior: Flickable.StopAtBounds
                clip: true

                CheatButtons { id: buttons; width: list.width }
                ScrollHint { list: list }
            }
        }
    }
    CircleButton {
        anchors { right: parent.right; top: parent.top; margins: canvas.unfolded ? 26 : 8 }
        visible: panel.shown && !canvas.fits
        icon: canvas.unfolded ? "close" : "spark"
        onClicked: canvas.unfolded = !canvas.unfolded
    }
}
