import QtQuick

/// A card that turns around when `wanted` changes. Its content must show `face`, which changes in the middle of the
/// turn.
Item {
    id: card

    property int wanted: 0
    property int face: 0
    property real angle: 0
    /// Bind this to the `settled` of the component that sets the face: until then changes are shown without an
    /// animation.
    required property bool settled

    onWantedChanged: {
        // Not a binding, which may still have the former value when the turn begins
        next.value = wanted
        if (settled) turn.restart(); else face = wanted
    }

    transform: Rotation {
        origin { x: card.width / 2; y: card.height / 2 }
        axis { x: 0; y: 1; z: 0 }
        angle: card.angle
    }

    SequentialAnimation {
        id: turn

        NumberAnimation { target: card; property: "angle"; to: 90; duration: 140; easing.type: Easing.InQuad }
        // Not a ScriptAction: it would warn when the card is taken away in the middle of its turn.
        PropertyAction { id: next; target: card; property: "face" }
        PropertyAction { target: card; property: "angle"; value: -90 }
        NumberAnimation { target: card; property: "angle"; to: 0; duration: 260; easing { type: Easing.OutBack; overshoot: 2.5 } }
    }
}
