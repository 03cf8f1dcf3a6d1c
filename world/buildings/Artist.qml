import QtQuick
import QtQuick3D
import Fernhallow

/// A studio under glass, with a picture in the making before it.
Building {
    id: artist

    size: Qt.vector3d(13, 9, 9)
    roof: Theme.roofs[4]
    parts: [
        House {
            at: "-1.2,0,-1"
            width: artist.visualsLevel > 1 ? 10 : 8.4; walls: artist.visualsLevel > 2 ? 5.6 : 4
            roofColor: artist.roof; wallColor: Theme.lamplight
        },
        // A window in the roof
        Group {
            at: Qt.vector3d(-2, artist.visualsLevel > 2 ? 6.5 : 4.9, 1.5); tilt: "45,0,0"
            Box { size: "3.4,0.35,2.6"; color: Theme.cloth }
            Box { at: "0,0.1,0"; size: "2.9,0.35,2.1"; color: Theme.water }
        },
        // A palette leans at the wall
        Group {
            at: "4.8,0.2,1"; tilt: "-18,0,0"
            Drum { at: "0,1.8,0"; tilt: "90,0,0"; radius: 1.8; height: 0.3; sides: 16; color: Theme.plank }
            Ball { at: "-0.8,2.2,0.25"; size: "0.7,0.7,0.3"; sides: 8; color: Theme.roofs[0] }
            Ball { at: "0.3,2.5,0.25"; size: "0.7,0.7,0.3"; sides: 8; color: Theme.money }
            Ball { at: "0.9,1.5,0.25"; size: "0.7,0.7,0.3"; sides: 8; color: Theme.workers }
            Ball { at: "-0.6,1,0.25"; size: "0.7,0.7,0.3"; sides: 8; color: Theme.yes }
        },
        // The easel
        Group {
            at: "1.6,0,4.2"; turn: 14
            Box { at: "-0.8,0,0"; tilt: "0,0,-8"; size: "0.14,3.2,0.14"; bevel: 0.02; color: Theme.beam }
            Box { at: "0.8,0,0"; tilt: "0,0,8"; size: "0.14,3.2,0.14"; bevel: 0.02; color: Theme.beam }
            Box { at: "0,1.1,0.15"; size: "2.3,1.7,0.14"; bevel: 0.02; color: Theme.cloth }
            Box { at: "0,1.2,0.2"; size: "2.1,0.7,0.14"; bevel: 0.02; color: Theme.yes }
            Box { at: "0,1.9,0.2"; size: "2.1,0.8,0.14"; bevel: 0.02; color: Theme.sky }
            Ball { at: "0.5,2,0.25"; size: "0.5,0.5,0.12"; sides: 8; color: Theme.money }
        },
        Group {
            visible: artist.visualsLevel > 1
            // A sculpture
            at: "-5,0,4"
            Box { size: "1.4,1.1,1.4"; color: Theme.stone }
            Ball { at: "0,1,0"; size: "1.2,1.6,1"; sides: 9; color: Theme.cloth }
            Ball { at: "0.2,2.4,0"; size: "0.9,0.9,0.9"; sides: 9; color: Theme.cloth }
        },
        Group {
            visible: artist.visualsLevel > 2
            House {
                at: "6,0,-2.4"; width: 4.2; depth: 5; walls: 3.4; windows: 1; chimney: false
                roofColor: Theme.workers; wallColor: Theme.cloth
            }
        }
    ]

    Person {
        look: 4
        position: Qt.vector3d(2.6 + Math.sin(turning.angle * Math.PI / 180) * 0.4, 0, 5.4)
        eulerRotation.y: 200
    }
    Turning { id: turning; speed: 120 * artist.pace }
    Smoke { position: Qt.vector3d(1.6, artist.visualsLevel > 2 ? 9.4 : 7.8, -2.4); rising: artist.pace > 0 }
}
