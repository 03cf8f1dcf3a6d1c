import QtQuick

/// Turns around when it is to show another face. Its content shows what `face` says.
Item {
    id: card

    property int wanted: 0
    property int face: 0
    property real angle: 0
    /// Bind it to the component that decides on the face: what comes before is no change, and is shown at once.
    required property bool settled

    onWantedChanged: if (settled) turn.restart(); else face = wanted

    transform: Rotation {
        origin { x: card.width / 2; y: card.height / 2 }
        axis { x: 0; y: 1; z: 0 }
        angle: card.angle
    }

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
