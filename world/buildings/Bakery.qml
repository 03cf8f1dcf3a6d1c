import QtQuick
import QtQuick3D
import Fernhallow

/// A cosy house with a domed oven at its side and bread in front.
Building {
    id: bakery

    component Oven: Group {
        Box { size: "4.2,1.2,4.2"; color: Theme.stone }
        Ball { at: "0,-0.9,0"; size: "4,4.4,4"; color: Theme.roofs[4] }
        Drum { at: "0,1.1,1.5"; tilt: "90,0,0"; radius: 0.95; height: 0.6; sides: 12; color: Theme.stone }
        Drum { at: "0,1.1,1.6"; tilt: "90,0,0"; radius: 0.68; height: 0.56; sides: 12; color: Theme.crops[2] }
        Chimney { at: "0,2.4,-1"; height: 4.6 }
    }

    size: Qt.vector3d(14, 9, 9)
    roof: Theme.roofs[3]
    parts: [
        House {
            at: "-1.6,0,-0.8"
            width: bakery.visualsLevel > 1 ? 10 : 8.6; walls: bakery.visualsLevel > 2 ? 5.6 : 4
            roofColor: bakery.roof; chimney: false
        },
        Oven { at: "5.6,0,0.4" },
        // Pretzel on a sign
        Group {
            at: "-5.2,3,3.4"
            Box { size: "0.2,0.2,1.8"; at: "0,1.2,0"; bevel: 0.03; color: Theme.darkWood }
            Ball { at: "0,-0.3,0.8"; size: "0.5,1.5,1.7"; sides: 9; color: Theme.crops[0] }
        },
        // A table with loaves
        Group {
            at: "1.8,0,4"
            Box { size: "3.2,1,1.2"; color: Theme.plank }
            Repeated {
                at: "-1,0.9,0"; count: 3; step: "1,0,0"
                Ball { size: "0.85,0.55,0.6"; sides: 8; color: Theme.crops[0] }
            }
        },
        Group {
            visible: bakery.visualsLevel > 1
            Repeated {
                at: "0.2,0,4.8"; count: 2; step: "3.4,0,0"
                Box { size: "0.16,2.5,0.16"; bevel: 0.02; color: Theme.beam }
            }
            Repeated {
                at: "0.2,2.5,3.8"; count: 5; step: "0.84,0,0"
                Box { tilt: "14,0,0"; size: "0.46,0.12,2.2"; bevel: 0.03; color: Theme.roofs[0] }
                Box { at: "0.42,0,0"; tilt: "14,0,0"; size: "0.46,0.12,2.2"; bevel: 0.03; color: Theme.cloth }
            }
            Sack { at: "-4,0,3.6" }
            Sack { at: "-5,0,3.9"; scale: 0.9 }
        },
        Group {
            visible: bakery.visualsLevel > 2
            Oven { at: "5.2,0,4.6"; scale: 0.75 }
            // A loaf as large as a cart on the ridge
            Ball { at: "-1.6,8.4,-0.8"; size: "5,2.6,2.4"; color: Theme.crops[0] }
            Repeated {
                at: "-2.9,10.6,-0.8"; count: 3; step: "1.3,0,0"
                Box { turn: 24; size: "0.34,0.4,1.5"; bevel: 0.1; color: Theme.crops[2] }
            }
        }
    ]

    Smoke { position: Qt.vector3d(5.6, 7.2, -0.6); rising: bakery.pace > 0 }
}
