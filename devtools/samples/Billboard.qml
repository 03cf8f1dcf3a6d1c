import QtQuick
import QtQuick3D

/// Faces the same way as the camera, wherever it stands and however its parent is turned.
Node {
    property Node camera

    rotation: parent && camera ? parent.sceneRotation.inverted().times(camera.sceneRotation) : Qt.quaternion(1, 0, 0, 0)
}
