import QtQuick
import Fernhallow

/// Buttons to zoom with a mouse without a wheel. They are hidden in upright windows, which have no room for them.
InterfaceCanvas {
    id: canvas

    property alias unlockedBy: gate.type

    StandaloneZoomController { id: zoom }
    UnlockGate { id: gate }

    Grid {
        id: buttons

        x: canvas.margin + 4
        // Below the buttons of the map and of the promotion
        y: 220
        columns: canvas.low ? 2 : 1
        spacing: 10
        visible: zoom.available && gate.open && canvas.landscape

        CircleButton { width: Theme.touch; height: width; icon: "plus"; onClicked: zoom.ZoomInCallback() }
        CircleButton { width: Theme.touch; height: width; icon: "minus"; onClicked: zoom.ZoomOutCallback() }
    }
    Item {
        anchors.fill: buttons
        visible: buttons.visible

        UnlockBurst { gate: gate }
    }
}
