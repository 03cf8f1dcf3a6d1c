import QtQuick
import QtQuick3D
import Fernhallow

/// A villager, who bobs while `walking`.
Solid {
    id: person

    property int look: 0
    property bool walking: false
    property real pace: 1

    parts: [
        Drum {
            radius: 0.62; top: 0.26; height: 1.25; sides: 9
            color: Theme.clothes[person.look % Theme.clothes.length]
        },
        Ball {
            at: "-0.42,0.5,0.05"; size: "0.26,0.65,0.26"; sides: 6
            color: Theme.clothes[person.look % Theme.clothes.length]
        },
        Ball {
            at: "0.42,0.5,0.05"; size: "0.26,0.65,0.26"; sides: 6
            color: Theme.clothes[person.look % Theme.clothes.length]
        },
        Ball { at: "0,1.05,0.04"; size: "0.8,0.8,0.8"; sides: 9; color: Theme.skin },
        Ball { at: "0,1.26,-0.09"; size: "0.94,0.72,0.9"; sides: 9; color: Theme.hair[person.look % Theme.hair.length] }
    ]

    SequentialAnimation on eulerRotation.z {
        running: person.walking
        loops: Animation.Infinite
        NumberAnimation { from: -6; to: 6; duration: 260 / person.pace; easing.type: Easing.InOutSine }
        NumberAnimation { from: 6; to: -6; duration: 260 / person.pace; easing.type: Easing.InOutSine }
    }
}
