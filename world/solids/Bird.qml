import QtQuick
import QtQuick3D
import Fernhallow

/// A gull on the wing, flying along x. Its wings beat while it is seen.
Node {
    id: bird

    /// Milliseconds for one beat.
    property int beat: 1000

    component Wing: Group {
        id: wing

        property int side: 1

        // From the shoulder up to the elbow, and from there down to the dark tip
        Slab {
            tilt: Qt.vector3d(-24 * wing.side, 0, 0); height: 0.05; color: Theme.cloth
            points: [0.3, 0, 0.34, 0.75 * wing.side, -0.2, 0.8 * wing.side, -0.26, 0]
        }
        Group {
            at: Qt.vector3d(0, 0.3, 0.68 * wing.side); tilt: Qt.vector3d(14 * wing.side, 0, 0)
            Slab { points: [0.34, 0, 0.06, 0.75 * wing.side, -0.14, 0.75 * wing.side, -0.2, 0]; height: 0.05; color: Theme.cloth }
            Slab { points: [0.1, 0.62 * wing.side, -0.34, 1.15 * wing.side, -0.15, 0.62 * wing.side]; height: 0.06; color: Theme.iron }
        }
    }

    Solid {
        castsShadows: false
        receivesShadows: false
        parts: [
            Ball { at: "0,-0.16,0"; size: "1.1,0.36,0.36"; sides: 8; color: Theme.cloth },
            Ball { at: "0.48,-0.08,0"; size: "0.36,0.32,0.3"; sides: 7; color: Theme.cloth },
            Drum { at: "0.62,0.07,0"; tilt: "0,0,-96"; radius: 0.07; top: 0; height: 0.26; sides: 5; color: Theme.money },
            Slab { at: "-0.5,0,0"; points: [0.1, -0.08, -0.4, -0.2, -0.4, 0.2, 0.1, 0.08]; height: 0.05; color: Theme.cloth }
        ]
    }
    Solid {
        castsShadows: false
        receivesShadows: false
        parts: [ Wing {}, Wing { side: -1 } ]

        Vector3dAnimation on scale {
            running: bird.visible
            loops: Animation.Infinite
            from: "1,0.2,1"; to: "1,1.6,1"
            duration: bird.beat
            easing.type: Easing.SineCurve
        }
    }
}
