import QtQuick
import QtQuick3D
import Fernhallow

/// A stable with a meadow full of sheep.
Building {
    id: yard

    size: Qt.vector3d(15, 7, 11)
    roof: Theme.crops[0]
    parts: [
        Slab { at: "1,0.06,1"; points: [-7, -3, 0, -4.6, 6.4, -3, 6.8, 3, 0, 4.4, -7, 3.4]; color: Theme.patches[1] },
        Group {
            at: "-3.6,0,-2.8"
            Box { size: "7,0.6,4.8"; color: Theme.stone }
            Box { size: "6.6,2.8,4.4"; color: Theme.plank }
            Gable { at: "0,2.8,0"; size: "6.6,2.2,4.4"; color: Theme.plank }
            Roof { at: "0,2.6,0"; size: "7.8,2.4,5.4"; rows: 3; color: yard.roof }
            Box { at: "0,0.2,2.1"; size: "2.4,2.3,0.35"; color: Theme.darkWood }
        },
        Fence { points: [-7, 5, 7.4, 5, 7.4, -4.4, 0.4, -4.4]; color: Theme.plank },
        Sheep { at: "1.6,0,-2.4"; turn: 30 }, Sheep { at: "5.4,0,-0.6"; turn: 200 },
        Sheep { at: "-3.4,0,3"; turn: -20 },
        Box { at: "-5.6,0,1.6"; size: "2.4,0.7,0.9"; color: Theme.beam },
        Box { at: "-5.6,0.5,1.6"; size: "2,0.3,0.5"; color: Theme.water },
        Group {
            visible: yard.visualsLevel > 1
            Sheep { at: "4,0,-3"; turn: 100 }
            Sheep { at: "5.6,0,3"; turn: 150 }
            HayBale { at: "1,0,-0.2"; turn: 30; scale: 0.9 }
        },
        Group {
            visible: yard.visualsLevel > 2
            House { at: "4.6,0,-6.2"; width: 6; depth: 4.4; walls: 3; windows: 1; roofColor: yard.roof }
            Sheep { at: "0.4,0,3.8"; turn: 70 }
        }
    ]

    Solid {
        position: Qt.vector3d(2.4, Math.max(0, Math.sin(turning.angle * Math.PI / 90)) * 0.9, 1.8)
        eulerRotation.y: 20
        parts: Sheep {}
    }
    Turning { id: turning; speed: 130 * yard.pace }
}
