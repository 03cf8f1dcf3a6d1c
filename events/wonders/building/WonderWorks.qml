import QtQuick
import QtQuick3D
import Fernhallow

/// The building equipment of the unfinished wonder: a crane, piles of material, and scaffolding on top.
Node {
    id: works

    /// The height of the scaffolding, and its radius; 0 for none.
    property real deck
    property real girth
    property real mast: 16
    /// An angle in degrees that grows with time.
    property real angle: 0

    Solid {
        visible: works.visible
        parts: [
            PlankPile { at: "-21,0,16"; turn: -50 },
            Group {
                at: "20,0,16"; turn: 50
                Repeated { at: "-1.5,0,0"; count: 3; step: "1.5,0,0"; Box { size: "1.4,1,2"; color: Theme.roofs[0] } }
                Repeated { at: "-0.75,1,0"; count: 2; step: "1.5,0,0"; Box { size: "1.4,1,2"; color: Theme.roofs[3] } }
            },
            Repeated {
                visible: works.girth > 0 && works.deck > 0
                at: Qt.vector3d(0, works.deck, 0); turn: 90; count: 5; turnStep: 45
                Box { at: Qt.vector3d(0, 0, works.girth * 0.8); size: Qt.vector3d(works.girth * 0.55, 1.3, 1); color: Theme.wall }
                Box { at: Qt.vector3d(0, 2.6, works.girth); size: Qt.vector3d(works.girth * 0.86, 0.22, 1.2); color: Theme.plank }
                Drum { at: Qt.vector3d(works.girth * 0.41, 0, works.girth); radius: 0.17; height: 4.2; sides: 5; color: Theme.beam }
                Drum { at: Qt.vector3d(-works.girth * 0.41, 0, works.girth); radius: 0.17; height: 4.2; sides: 5; color: Theme.beam }
            },
            Group {
                at: "-23,0,-6"
                Box { size: "3.4,1,3.4"; color: Theme.stone }
                Repeated {
                    count: 4; turnStep: 90
                    Box { at: "0.9,0,0.9"; size: Qt.vector3d(0.4, Math.round(works.mast), 0.4); color: Theme.beam }
                    Repeated {
                        at: "-0.9,1,0.9"; count: Math.round(works.mast) / 3; step: "0,2.8,0"
                        Box { tilt: "0,0,-33"; size: "0.25,3.3,0.25"; bevel: 0; color: Theme.plank }
                    }
                }
            }
        ]
    }
    Solid {
        visible: works.visible
        castsShadows: false
        position: Qt.vector3d(-23, Math.round(works.mast), -6)
        eulerRotation.y: -28 + 16 * Math.sin(works.angle * Math.PI / 45)
        parts: [
            Box { size: "2.8,2,2.8"; color: Theme.plank },
            Drum { at: "0,2,0"; turn: 45; radius: 2.5; top: 0; height: 1.8; sides: 4; color: Theme.roofs[0] },
            Box { at: "4.5,0.8,0"; size: "19,0.6,0.6"; color: Theme.beam },
            Box { at: "-4.4,-0.6,0"; size: "1.8,1.8,1.4"; color: Theme.stone },
            Drum { at: "13.4,-2.4,0"; radius: 0.08; height: 3.4; sides: 4; color: Theme.darkWood },
            Box { at: "13.4,-3.6,0"; size: "2,1.2,1.4"; color: Theme.wall }
        ]
    }
}
