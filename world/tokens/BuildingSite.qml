import QtQuick
import QtQuick3D
import Fernhallow

/// A town that is being built. Its first house grows behind the scaffold, while a crane lifts planks.
Node {
    id: site

    property real progress: 0
    property bool ready: false

    /// The house grows in steps, for each step needs a new mesh.
    readonly property int stage: ready ? 4 : Math.min(3, Math.floor(progress * 4))

    Solid {
        parts: [
            Slab {
                at: "0,0.1,0"; color: Theme.bank
                points: [-7.4, -4.4, 0, -5.4, 7, -4.8, 7.8, 0, 7, 4.6, 0, 5.4, -7, 4.8, -7.8, 0]
            },
            Slab { at: "0,0.14,0"; color: Theme.soil; points: [-4.4, -4, 3.4, -4, 4, 1.6, -4, 2] },
            PlankPile { at: "-5.4,0.15,2.6"; turn: 12; scale: 0.8; layers: 4 },
            Crate { at: "-2.4,0.15,3.7"; turn: -20; content: Theme.stone },
            Barrel { at: "3.4,0.15,3.6"; scale: 0.9 },
            Sack { at: "4.8,0.15,3"; scale: 0.9 }
        ]
    }
    Solid {
        position: "-0.6,0.15,-1.2"
        parts: [
            Box { size: "6.4,0.6,4.8"; color: Theme.stone },
            Box { size: Qt.vector3d(5.8, 1 + Math.min(site.stage, 2) * 1.3, 4.2); color: Theme.wall },
            Repeated {
                at: "-2.9,0,2.1"; count: 2; step: "5.8,0,0"
                Box { size: "0.4,4.4,0.4"; color: Theme.beam }
                Box { at: "0,0,-4.2"; size: "0.4,4.4,0.4"; color: Theme.beam }
            },
            Door { at: "-1.4,0.2,2.1"; scale: 0.8 },
            Gable { at: "0,3.6,0"; size: "5.8,2.2,4.2"; color: Theme.wall; visible: site.stage > 2 },
            // Rafters, then the roof
            Repeated {
                at: "-2.6,3.5,0"; count: 4; step: "1.73,0,0"
                Box { at: "0,0,1.1"; tilt: "-45,0,0"; size: "0.28,3.2,0.28"; color: Theme.plank; visible: site.stage > 1 }
                Box { at: "0,0,-1.1"; tilt: "45,0,0"; size: "0.28,3.2,0.28"; color: Theme.plank; visible: site.stage > 1 }
            },
            Roof { at: "0,3.4,0"; size: "6.8,2.6,5"; color: Theme.roofs[0]; visible: site.stage > 3 }
        ]
    }
    // The scaffold goes when all is done
    Solid {
        position: "-0.6,0.15,1.9"
        visible: !site.ready
        parts: [
            Repeated {
                at: "-3.4,0,0"; count: 4; step: "2.3,0,0"
                Drum { radius: 0.13; height: 5.4; sides: 6; color: Theme.beam }
            },
            Box { at: "0,2,0"; size: "7.6,0.18,1.1"; bevel: 0.03; color: Theme.plank },
            Box { at: "0,4,0"; size: "7.6,0.18,1.1"; bevel: 0.03; color: Theme.plank },
            Box { at: "-1.1,2.1,0.1"; tilt: "0,0,50"; size: "0.14,3,0.14"; bevel: 0.02; color: Theme.beam }
        ]
    }
    Solid {
        position: "5.4,0.1,-1.6"
        parts: [
            Drum { radius: 0.8; top: 0.5; height: 0.7; sides: 8; color: Theme.stone },
            Drum { radius: 0.3; top: 0.24; height: 7.6; sides: 8; color: Theme.beam }
        ]

        Solid {
            y: 7.2
            eulerRotation.y: 165 + Math.sin(swing.angle * Math.PI / 180) * 38
            parts: [
                Box { at: "2,0,0"; size: "7,0.4,0.4"; color: Theme.plank },
                Box { at: "-1.3,-0.5,0"; size: "1,1,0.9"; color: Theme.stone },
                Drum { at: "4.9,-2.4,0"; radius: 0.05; height: 2.4; sides: 4; color: Theme.darkWood },
                PlankPile { at: "4.9,-3,0"; scale: 0.4; layers: 2 }
            ]
        }
    }
    Turning { id: swing; speed: site.visible && !site.ready ? 45 : 0 }
    Repeater3D {
        model: 2
        Person {
            required property int index

            look: index * 2 + 1
            walking: !site.ready
            pace: 1.6
            position: Qt.vector3d(index * 4.6 - 3.4, index ? 0.15 : 2.3, index ? 4.4 : 1.9)
        }
    }
}
