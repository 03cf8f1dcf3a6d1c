import QtQuick
import QtQuick3D
import Fernhallow

/// Shows what stands in it while its token is the one that fits the town. It pops up from the ground.
Node {
    id: stand

    required property QtObject token

    visible: scale.x > 0.01
    scale: token.shown ? Qt.vector3d(1, 1, 1) : Qt.vector3d(0, 0, 0)

    Behavior on scale {
        enabled: !stand.token.immediately
        Vector3dAnimation { duration: 400; easing.type: stand.token.shown ? Easing.OutBack : Easing.InQuad }
    }

    Collider { size: "17,8,14" }
}
