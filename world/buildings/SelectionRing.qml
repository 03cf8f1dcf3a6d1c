import QtQuick
import QtQuick3D
import Fernhallow

/// Lies around the selected building, and opens as it appears.
Solid {
    id: ring

    property real radius: 8
    property bool shown: false

    castsShadows: false
    receivesShadows: false
    visible: shown
    scale: Qt.vector3d(radius, 1, radius)
    parts: Repeated {
        count: 18; turnStep: 20
        Box { at: "0,0.15,1"; size: "0.26,0.16,0.1"; bevel: 0.02; color: Theme.cloth }
    }

    Vector3dAnimation on scale {
        running: ring.shown
        from: Qt.vector3d(ring.radius * 0.6, 1, ring.radius * 0.6)
        to: Qt.vector3d(ring.radius, 1, ring.radius)
        duration: Theme.calm
        easing.type: Easing.OutBack
    }
}
