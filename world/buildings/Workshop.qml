import QtQuick
import QtQuick3D
import Fernhallow

/// Any trade without a house of its own yet.
Building {
    id: workshop

    property int roof: 2

    size: Qt.vector3d(13, 9, 9)
    parts: [
        House {
            at: "-0.8,0,-0.8"
            width: workshop.visualsLevel > 1 ? 11 : 9.4; walls: workshop.visualsLevel > 2 ? 5.8 : 4
            roofColor: Theme.roofs[workshop.roof]
        },
        Crate { at: "4.8,0,3.4" }, Barrel { at: "3.4,0,3.6" },
        House {
            visible: workshop.visualsLevel > 2
            at: "6.6,0,-1.4"; width: 4; depth: 5; walls: 3; windows: 1; chimney: false; roofColor: Theme.roofs[workshop.roof]
        }
    ]

    Smoke { position: Qt.vector3d(2.2, workshop.visualsLevel > 2 ? 9.4 : 7.6, -2.2); rising: workshop.pace > 0 }
}
