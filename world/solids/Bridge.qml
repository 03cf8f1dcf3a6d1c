import QtQuick
import Fernhallow

/// A plank bridge across x, bent upwards.
Group {
    id: bridge

    property real length: 12
    property real width: 3.4

    Repeated {
        at: Qt.vector3d(-bridge.length / 2, 0.35, 0); count: 2; step: Qt.vector3d(bridge.length, 0, 0)
        Box { at: Qt.vector3d(0, -0.2, bridge.width / 2); size: "0.45,1.7,0.45"; color: Theme.beam }
        Box { at: Qt.vector3d(0, -0.2, -bridge.width / 2); size: "0.45,1.7,0.45"; color: Theme.beam }
    }
    Repeated {
        at: Qt.vector3d(-bridge.length / 2 + 0.5, 0.3, 0); count: bridge.length; step: "1,0,0"
        Box { size: Qt.vector3d(0.92, 0.25, bridge.width); bevel: 0.05; color: Theme.plank }
    }
    Repeated {
        at: Qt.vector3d(0, 1.05, -bridge.width / 2); count: 2; step: Qt.vector3d(0, 0, bridge.width)
        Box { size: Qt.vector3d(bridge.length, 0.18, 0.18); bevel: 0.03; color: Theme.beam }
    }
}
