import QtQuick
import QtQuick3D
import Fernhallow

/// Puffs that rise from a chimney one after the other.
Copies {
    id: smoke

    property bool rising: true
    property color color: Theme.cloth

    visible: rising
    parts: Ball { at: "0,-0.5,0"; size: "1,1,1"; sides: 8; color: smoke.color }
    instancing: SmokePuffs {
        NumberAnimation on phase {
            running: smoke.rising && smoke.visible
            from: 0
            to: 1
            duration: 5200
            loops: Animation.Infinite
        }
    }
}
