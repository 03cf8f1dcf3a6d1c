import QtQuick
import QtQuick3D
import Fernhallow

/// A villager, who bobs while `walking`.
Solid {
    id: person

    property color clothes: Theme.roofs[4]
    property color hair: "#e9b94e"
    property bool walking: false

    parts: [
        Drum { radius: 0.5; top: 0.24; height: 1.15; sides: 10; color: person.clothes },
        Ball { at: "-0.42,0.5,0.05"; size: "0.24,0.6,0.24"; sides: 6; color: person.clothes },
        Ball { at: "0.42,0.5,0.05"; size: "0.24,0.6,0.24"; sides: 6; color: person.clothes },
        Ball { at: "0,1.02,0.02"; size: "0.74,0.74,0.74"; sides: 10; color: "#f3c9a0" },
        Ball { at: "0,1.22,-0.08"; size: "0.84,0.64,0.8"; sides: 10; color: person.hair }
    ]

    SequentialAnimation on eulerRotation.z {
        running: person.walking
        loops: Animation.Infinite
        NumberAnimation { from: -5; to: 5; duration: 260; easing.type: Easing.InOutSine }
        NumberAnimation { from: 5; to: -5; duration: 260; easing.type: Easing.InOutSine }
    }
}
