import QtQuick
import Fernhallow

/// The panel at the bottom of a town. It slides in from below, also when it replaces itself.
Panel {
    id: panel

    property bool shown
    property real away: shown ? 0 : 1

    function enter() { entrance.restart() }

    visible: away < 1
    opacity: 1 - away * away
    transform: Translate { y: panel.away * (panel.height + Theme.margin) }

    Behavior on away {
        enabled: !entrance.running
        NumberAnimation { duration: Theme.calm; easing.type: Easing.InCubic }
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
