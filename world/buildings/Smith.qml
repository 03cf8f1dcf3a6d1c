import QtQuick
import QtQuick3D
import Fernhallow

/// A forge under a stone roof, with an anvil on which a hammer falls.
Building {
    id: smith

    size: Qt.vector3d(14, 9, 10)
    roof: Theme.iron
    parts: [
        House {
            at: "-2.6,0,-1.2"
            width: 8; depth: 6.4; walls: smith.visualsLevel > 2 ? 5.4 : 4; windows: 1; chimney: false
            wallColor: Theme.stone; roofColor: smith.roof
        },
        // The open forge
        Box { at: "4.2,0,-1"; size: "6,0.4,6"; color: Theme.stone },
        Repeated {
            at: "6.8,0.3,-3.6"; count: 2; step: "0,0,5"
            Box { size: "0.5,3.4,0.5"; color: Theme.beam }
        },
        Box { at: "4.2,3.6,-1"; tilt: "0,0,-8"; size: "6.8,0.4,6.8"; color: Theme.iron },
        Box { at: "4,0.3,-2.8"; size: "3,1.7,2"; color: Theme.stone },
        Chimney { at: "4,3.4,-3"; height: 5; scale: 1.3 },
        // The anvil
        Drum { at: "3.4,0.3,3.4"; radius: 0.7; height: 0.8; sides: 9; color: Theme.beam },
        Box { at: "3.4,1.1,3.4"; size: "0.8,0.5,0.6"; color: Theme.iron },
        Box { at: "3.3,1.5,3.4"; size: "1.9,0.4,0.8"; color: Theme.iron },
        Barrel { at: "6,0,3.6" },
        // The embers, where no roof hides them
        Drum { at: "1,0,3.8"; radius: 0.95; height: 1.2; sides: 8; color: Theme.stone },
        Group {
            visible: smith.visualsLevel > 1
            Repeated {
                at: "-0.6,0,3.6"; count: 3; step: "-0.8,0,0"
                Box { tilt: "-14,0,0"; size: "0.16,2.4,0.16"; bevel: 0.02; color: Theme.beam }
                Box { at: "0,2.2,-0.5"; tilt: "-14,0,0"; size: "0.5,0.7,0.14"; bevel: 0.04; color: Theme.iron }
            }
            Crate { at: "-5.4,0,3.6"; content: Theme.iron }
        },
        Group {
            visible: smith.visualsLevel > 2
            Chimney { at: "-4.4,6.4,-2"; height: 4 }
            // A golden anvil on the ridge
            Group {
                at: "-1.8,8.2,-1.2"; scale: 2.2
                Box { size: "1.1,0.3,0.8"; color: Theme.money }
                Box { at: "0,0.2,0"; size: "0.6,0.5,0.5"; color: Theme.money }
                Box { at: "-0.1,0.6,0"; size: "1.7,0.45,0.8"; color: Theme.money }
            }
        }
    ]

    Solid {
        position: Qt.vector3d(5, 1.9, 3.4)
        eulerRotation.z: -46 * Math.max(0, Math.sin(turning.angle * Math.PI / 180))
        parts: [
            Box { at: "-0.6,0.15,0"; tilt: "0,0,90"; size: "0.16,1.8,0.16"; bevel: 0.02; color: Theme.plank },
            Box { at: "-1.5,0,0"; size: "0.55,0.5,0.9"; color: Theme.darkWood }
        ]
    }
    Glow {
        visible: smith.visible
        dim: Theme.warning; bright: Theme.lamplight; duration: 600
        parts: Drum { at: "1,1.2,3.8"; radius: 0.7; height: 0.12; sides: 8 }
    }
    Person { look: 1; position: Qt.vector3d(5.6, 0, 3.4); eulerRotation.y: -90 }
    Sparks {
        position: Qt.vector3d(3.5, 2, 3.4)
        size: "0.28,0.28,0.28"; color: Theme.money; glowing: true
        emitter: AnimationBasedParticleEmission {
            position: turning.angle / 360
            emissionCurve: [Qt.point(0.48, 0), Qt.point(0.52, 3.5), Qt.point(0.64, 0)]
            velocity: "-0.5,5,0.5"; scatter: 3; lifetime: 0.55
        }
    }
    Turning { id: turning; speed: 340 * smith.pace }
    Smoke { position: Qt.vector3d(4, 10, -3); rising: smith.pace > 0; color: Theme.stone }
}
