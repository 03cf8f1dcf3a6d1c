import QtQuick
import QtQuick3D
import Fernhallow

/// A workshop with a dome, a telescope and wheels that turn for no reason.
Building {
    id: inventor

    size: Qt.vector3d(13, 10, 9)
    roof: Theme.glory
    parts: [
        House {
            at: "1.8,0,-0.8"
            width: 8.4; walls: inventor.visualsLevel > 2 ? 5.6 : 4; roofColor: inventor.roof; chimney: false
        },
        Drum { at: "-4,0,-0.4"; radius: 3.2; height: 0.8; sides: 14; color: Theme.stone },
        Drum { at: "-4,0.6,-0.4"; radius: 2.9; height: 4.6; sides: 14; color: Theme.wall },
        Drum { at: "-4,5,-0.4"; radius: 3.1; height: 0.45; sides: 14; color: Theme.beam },
        Ball { at: "-4,2.6,-0.4"; size: "5.8,5.8,5.8"; sides: 14; color: Theme.money },
        Drum { at: "-4.2,6.8,0.6"; tilt: "48,-14,0"; radius: 0.5; top: 0.75; height: 4; sides: 10; color: Theme.iron },
        Box { at: "-4,1.6,2.3"; size: "1.4,1.7,0.5"; color: Theme.beam },
        Box { at: "-4,1.85,2.35"; size: "1,1.2,0.5"; color: Theme.lamplight },
        Crate { at: "5.8,0,3.4"; content: Theme.iron },
        Group {
            visible: inventor.visualsLevel > 1
            // A flying machine in the making
            at: "2.4,0,4.8"
            Ball { at: "0,0.4,0"; size: "2.8,0.9,0.9"; sides: 8; color: Theme.roofs[0] }
            Box { at: "0.2,1.1,0"; size: "0.8,0.1,4"; bevel: 0.02; color: Theme.cloth }
            Box { at: "-1.3,1,0"; size: "0.5,0.7,0.1"; bevel: 0.02; color: Theme.cloth }
        },
        Group {
            visible: inventor.visualsLevel > 2
            Chimney { at: "4.6,7,-1.6" }
            Drum { at: "1.8,8.8,-0.8"; radius: 0.14; height: 3.4; sides: 6; color: Theme.iron }
            Ball { at: "1.8,12,-0.8"; size: "0.8,0.8,0.8"; sides: 8; color: Theme.diamonds }
        }
    ]

    component Cogwheel: Solid {
        property real size: 1
        parts: Group {
            tilt: "90,0,0"
            scale: size
            Drum { radius: 1; height: 0.25; sides: 16; color: Theme.roofs[3] }
            Drum { at: "0,-0.05,0"; radius: 0.35; height: 0.35; sides: 8; color: Theme.darkWood }
            Repeated {
                count: 8; turnStep: 45
                Box { at: "0,0,1.05"; size: "0.35,0.25,0.4"; bevel: 0.03; color: Theme.roofs[3] }
            }
        }
    }

    Cogwheel { size: 1.2; position: Qt.vector3d(5, 5.4, 3.2); eulerRotation.z: turning.angle }
    Cogwheel { size: 0.8; position: Qt.vector3d(3, 4.4, 3.3); eulerRotation.z: 22 - turning.angle * 1.5 }
    Turning { id: turning; speed: 48 * inventor.pace }
}
