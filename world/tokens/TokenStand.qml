import QtQuick
import QtQuick3D
import Fernhallow

/// Shows its look while its token is the one that fits the town. The look pops up from the ground, and yields when it
/// is pressed. A hidden token never settles, so the TownToken tells whether the map has settled.
Node {
    id: stand

    required property QtObject token
    required property bool animated
    property Component look
    /// The content of its label.
    property Component sign

    visible: scale.x > 0.01
    scale: token.shown ? Qt.vector3d(1, 1, 1) : Qt.vector3d(0, 0, 0)

    Behavior on scale {
        enabled: stand.animated
        Vector3dAnimation { duration: 400; easing.type: stand.token.shown ? Easing.OutBack : Easing.InQuad }
    }

    Collider { size: "17,8,14"; active: stand.token.shown }
    Loader3D { id: body; active: stand.visible; sourceComponent: stand.look }
    Connections { target: stand.token; function onTapped() { nudge.restart(); } }
    SequentialAnimation {
        id: nudge

        NumberAnimation { target: body; property: "scale.y"; to: 0.86; duration: Theme.quick / 2; easing.type: Easing.OutQuad }
        NumberAnimation { target: body; property: "scale.y"; to: 1; duration: Theme.calm; easing { type: Easing.OutBack; overshoot: 4 } }
    }
}
