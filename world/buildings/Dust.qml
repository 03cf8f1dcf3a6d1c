import QtQuick
import QtQuick3D
import Fernhallow

/// A ring of dust that a building raises when it is put up or grows.
Copies {
    id: dust

    property real radius: 8
    property real phase: 1

    component Puff: InstanceListEntry {
        property real angle: 0
        readonly property real distance: dust.radius * (0.5 + 0.6 * dust.phase)
        readonly property real girth: Math.sin(dust.phase * Math.PI) * (4 + Math.sin(angle * 5)) + 0.01
        position: Qt.vector3d(Math.cos(angle) * distance, dust.phase * 2, Math.sin(angle) * distance * 0.8)
        scale: Qt.vector3d(girth, girth, girth)
    }

    function burst() { rise.restart(); }

    visible: phase < 1
    parts: Ball { at: "0,-0.5,0"; size: "1,1,1"; sides: 8; color: Theme.cloth }
    instancing: InstanceList {
        instances: [
            Puff {}, Puff { angle: 0.7 }, Puff { angle: 1.4 }, Puff { angle: 2.1 }, Puff { angle: 2.8 },
            Puff { angle: 3.5 }, Puff { angle: 4.2 }, Puff { angle: 4.9 }, Puff { angle: 5.6 }
        ]
    }

    NumberAnimation {
        id: rise; target: dust; property: "phase"; from: 0; to: 1; duration: 700; easing.type: Easing.OutQuad
    }
}
