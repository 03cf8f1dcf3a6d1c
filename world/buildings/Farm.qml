import QtQuick
import QtQuick3D
import Fernhallow

/// A red barn beside its fields; a silo and more fields come later.
Building {
    id: farm

    size: Qt.vector3d(17, 8, 11)
    parts: [
        Group {
            at: "-4.6,0,-2.4"
            Box { size: "7.4,0.7,5.6"; color: Theme.stone }
            Box { size: "7,3.6,5.2"; color: Theme.roofs[0] }
            Gable { at: "0,3.6,0"; size: "7,2.9,5.2"; color: Theme.roofs[0] }
            Roof { at: "0,3.4,0"; size: "8,3.1,6"; rows: 3; color: Theme.cloth }
            Box { at: "0,0.2,2.6"; size: "3,2.9,0.3"; color: Theme.cloth }
            Box { at: "0,0.2,2.7"; size: "2.5,2.6,0.3"; color: Theme.darkWood }
            Box { at: "0,1.4,2.75"; tilt: "0,0,45"; size: "0.25,0.25,0.3"; color: Theme.cloth }
            Box { at: "-2.6,1.5,2.6"; size: "1.1,1.1,0.25"; color: Theme.cloth }
            Box { at: "2.6,1.5,2.6"; size: "1.1,1.1,0.25"; color: Theme.cloth }
        },
        Field { at: "4,0,-2.2"; width: 8; depth: 5.6; rows: 5; ripeness: farm.visualsLevel > 1 ? 1 : 0.6 },
        Field { at: "-0.5,0,3.6"; width: 17; depth: 4; rows: 3; crop: farm.visualsLevel > 2 ? 0 : 1; ripeness: 0.7 },
        HayBale { at: "0.2,0,0.4"; turn: 20 },
        Group {
            visible: farm.visualsLevel > 1
            Drum { at: "-9.2,0,-3"; radius: 1.5; height: 6.5; sides: 14; color: Theme.cloth }
            Drum { at: "-9.2,6.5,-3"; radius: 1.7; top: 0.2; height: 1.5; sides: 14; color: Theme.roofs[0] }
            HayBale { at: "1.6,0,0.6"; turn: -30 }
        },
        Group {
            visible: farm.visualsLevel > 2
            Drum { at: "-9,0,0.2"; radius: 1.2; height: 5; sides: 14; color: Theme.cloth }
            Drum { at: "-9,5,0.2"; radius: 1.4; top: 0.2; height: 1.2; sides: 14; color: Theme.roofs[3] }
            Cart { at: "6,0,6.6"; turn: 190 }
            Box { at: "-4.6,6.4,-2.4"; size: "1.4,1.2,1.4"; color: Theme.roofs[0] }
            Drum { at: "-4.6,7.6,-2.4"; radius: 1.2; top: 0; height: 1; sides: 4; color: Theme.cloth }
        }
    ]

    Person {
        look: 3
        x: 1 + Math.sin(turning.angle * Math.PI / 180) * 6
        z: 1
        scale: Qt.vector3d(0.85, 0.85, 0.85)
        walking: farm.pace > 0
    }
    Turning { id: turning; speed: 18 * farm.pace }
}
