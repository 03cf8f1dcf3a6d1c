import QtQuick
import QtQuick3D
import Fernhallow

/// The look of a town on the map: its landmark among houses, whose number grows with its level.
Node {
    id: town

    property int level: 0
    property string landmark: "Mill"
    /// The colour of the roofs that are not thatched.
    property color roof: Theme.roofs[0]
    property bool sandy: false
    /// The seed of its trees.
    property int seed: 0

    readonly property int size: level < 5 ? 0 : level < 20 ? 1 : level < 50 ? 2 : 3

    component Cottage: House { scale: 0.38; width: 9; walls: 4.4; roofColor: town.roof }
    component Hut: Cottage { roofColor: town.sandy ? Theme.sand : Theme.thatch }

    onSizeChanged: if (!opening.running) dust.burst()
    FrameAnimation { id: opening; running: currentFrame < 5 }

    Solid {
        parts: [
            Slab {
                at: "0,0.1,0"; turn: town.seed * 7 % 20 - 10; color: town.sandy ? Theme.sand : Theme.bank
                points: [-7, -4.6, 0, -5.8, 7, -4.8, 8, 0, 7, 4.4, 0, 5.6, -7, 4.8, -8, 0]
            },
            Slab {
                at: "0,0.14,0"; turn: town.seed * 7 % 20 - 10; color: Theme.path
                points: [-3.4, -0.4, 0, -1, 3.6, -0.2, 4, 2.8, 0, 4, -3.8, 3]
            },
            Cottage { at: "-5,0.1,-1.6"; turn: 14 },
            Hut { at: "4.9,0.1,-2"; turn: -12; width: 10 },
            Cottage { at: "5.6,0.1,2.2"; turn: -26; visible: town.size > 0 },
            Hut { at: "-5.4,0.1,2.4"; turn: 24; width: 8; visible: town.size > 1 },
            Hut { at: "-2.2,0.1,-4.3"; turn: 4; visible: town.size > 1 },
            Cottage { at: "2.4,0.1,-4.6"; turn: -6; width: 11; walls: 7; visible: town.size > 2 },
            Well { at: "1.6,0.15,2.5"; scale: 0.5 },
            Group {
                at: "-2.2,0.1,2.6"
                Drum { radius: 0.12; height: 4.6; sides: 6; color: Theme.beam }
                Ball { at: "0,4.5,0"; size: "0.4,0.4,0.4"; sides: 6; color: Theme.money }
                Box { at: "1.05,3.2,0"; turn: -8; size: "2,1.2,0.1"; bevel: 0.02; color: town.roof }
            },
            Tree { at: "-7,0,0.4"; scale: 0.55; tone: town.seed % 3; visible: !town.sandy },
            Tree { at: "7.3,0,0"; scale: 0.6; tone: (town.seed + 1) % 3; visible: !town.sandy },
            Palm { at: "-7,0,0.4"; scale: 0.6; visible: town.sandy },
            Palm { at: "7.3,0,0"; scale: 0.7; turn: 80; visible: town.sandy },
            Bush { at: "-3.2,0,4.4"; scale: 0.6 }
        ]
    }
    Node {
        position: "0,0.15,-0.6"
        scale: "0.46,0.46,0.46"

        Loader3D {
            id: look

            Component.onCompleted: setSource(Looks.urlOf(town.landmark + ".qml"), {
                visualsLevel: Math.min(town.size + 1, 3)
            })
        }
    }
    Binding { target: look.item; property: "visualsLevel"; value: Math.min(town.size + 1, 3) }
    Dust { id: dust; radius: 8 }
}
