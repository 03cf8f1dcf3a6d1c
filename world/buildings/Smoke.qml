import QtQuick
import QtQuick3D
import Fernhallow

/// Puffs that rise from a chimney one after the other.
Solid {
    id: smoke

    property bool rising: true
    property color color: Theme.cloth
    property real phase: 0

    component Puff: InstanceListEntry {
        property real delay: 0
        readonly property real age: (smoke.phase + delay) % 1
        readonly property real girth: Math.sin(age * Math.PI) * 1.7 + 0.01
        position: Qt.vector3d(age * age * 1.8, age * 5, 0)
        scale: Qt.vector3d(girth, girth, girth)
    }

    castsShadows: false
    receivesShadows: false
    visible: rising
    parts: Ball { at: "0,-0.5,0"; size: "1,1,1"; sides: 8; color: smoke.color }
    instancing: InstanceList {
        instances: [ Puff {}, Puff { delay: 0.25 }, Puff { delay: 0.5 }, Puff { delay: 0.75 } ]
    }

    NumberAnimation on phase {
        running: smoke.rising && smoke.visible
        from: 0
        to: 1
        duration: 5200
        loops: Animation.Infinite
    }
}
