import QtQuick
import Fernhallow

/// The panel at the bottom of a town. It slides in from below, also when another object of the same kind is selected.
Panel {
    id: panel

    property bool shown
    property real away: 1

    function enter() { if (shown) entrance.restart() }

    onShownChanged: {
        entrance.stop()
        exit.stop()
        if (shown) entrance.start()
        else exit.start()
    }

    visible: away < 1
    opacity: 1 - away * away
    transform: Translate { y: panel.away * (panel.height + Theme.margin) }

    NumberAnimation {
        id: exit

        target: panel
        property: "away"
        to: 1
        duration: Theme.calm
        easing.type: Easing.InCubic
    }
    NumberAnimation {
        id: entrance

        target: panel
        property: "away"
        from: 1
        to: 0
        duration: Theme.calm
        easing { type: Easing.OutBack; overshoot: 1.2 }
    }
}
