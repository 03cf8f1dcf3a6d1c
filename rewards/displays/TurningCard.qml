import QtQuick

/// Turns around when it is to show another face. Its content shows what `face` says.
Item {
    id: card

    property int wanted: 0
    property int face: 0
    property real angle: 0
    /// What it shows at first is no change.
    property bool settled: false

    onWantedChanged: if (settled) turn.restart(); else face = wanted

    transform: Rotation {
        origin { x: card.width / 2; y: card.height / 2 }
        axis { x: 0; y: 1; z: 0 }
        angle: card.angle
    }

    Timer { running: true; interval: 200; onTriggered: card.settled = true }
    SequentialAnimation {
        id: turn

        NumberAnimation { target: card; property: "angle"; to: 90; duration: 140; easing.type: Easing.InQuad }
        ScriptAction {
            script: {
                card.face = card.wanted
                card.angle = -90
            }
        }
        NumberAnimation { target: card; property: "angle"; to: 0; duration: 260; easing { type: Easing.OutBack; overshoot: 2.5 } }
    }
}
