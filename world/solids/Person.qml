import QtQuick
import QtQuick3D
import Fernhallow

/// A villager, who bobs while `walking`.
Node {
    id: person

    property int look: 0
    property bool walking: false
    property real pace: 1
    readonly property color clothes: Theme.clothes[look % Theme.clothes.length]

    // No shadow for a person who stands high on a scaffold
    Shade { visible: person.y < 1 }
    Solid {
        visible: person.visible
        castsShadows: false
        parts: [
            Drum { radius: 0.62; top: 0.26; height: 1.25; sides: 9; color: person.clothes },
            Ball { at: "-0.42,0.5,0.05"; size: "0.26,0.65,0.26"; sides: 6; color: person.clothes },
            Ball { at: "0.42,0.5,0.05"; size: "0.26,0.65,0.26"; sides: 6; color: person.clothes },
            Ball { at: "0,1.05,0.04"; size: "0.8,0.8,0.8"; sides: 9; color: Theme.skin },
            Ball { at: "0,1.26,-0.09"; size: "0.94,0.72,0.9"; sides: 9; color: Theme.hair[person.look % Theme.hair.length] }
        ]

        NumberAnimation on y {
            running: person.walking
            loops: Animation.Infinite
            alwaysRunToEnd: true
            from: 0
            to: 0.22
            duration: 300 / person.pace
            easing.type: Easing.SineCurve
        }
    }
}
