import QtQuick
import QtQuick3D
import Fernhallow

/// A narrow house with a giant reel of thread and cloth in the wind.
Building {
    id: tailor

    size: Qt.vector3d(13, 9, 9)
    roof: Theme.diamonds
    parts: [
        House {
            at: "-1.6,0,-0.8"
            width: tailor.visualsLevel > 1 ? 9.6 : 8; walls: tailor.visualsLevel > 2 ? 5.8 : 4.2
            roofColor: tailor.roof
        },
        // Cloth hung up to dry
        Repeated {
            at: "-3.6,0,5"; count: 2; step: "5.4,0,0"
            Box { size: "0.16,2.8,0.16"; bevel: 0.02; color: Theme.beam }
        },
        Box { at: "-0.9,2.6,5"; size: "5.4,0.07,0.07"; bevel: 0.01; color: Theme.cloth },
        Box { at: "-2.6,0.9,5"; size: "1.3,1.7,0.1"; bevel: 0.02; color: Theme.roofs[0] },
        Box { at: "-0.9,1.1,5"; size: "1.3,1.5,0.1"; bevel: 0.02; color: Theme.money },
        Box { at: "0.8,0.9,5"; size: "1.3,1.7,0.1"; bevel: 0.02; color: Theme.roofs[2] },
        Group {
            visible: tailor.visualsLevel > 1
            // A dummy with a dress
            at: "3.4,0,4.4"
            Drum { radius: 0.1; height: 1; sides: 6; color: Theme.beam }
            Drum { at: "0,0.6,0"; radius: 0.9; top: 0.32; height: 1.3; sides: 10; color: Theme.roofs[4] }
            Ball { at: "0,1.7,0"; size: "0.8,0.8,0.6"; sides: 8; color: Theme.roofs[4] }
        },
        Group {
            visible: tailor.visualsLevel > 2
            Drum { at: "-1.6,9.2,-0.8"; radius: 0.9; height: 0.3; sides: 12; color: Theme.plank }
            Drum { at: "-1.6,9.5,-0.8"; radius: 0.65; height: 1.1; sides: 12; color: Theme.roofs[0] }
            Drum { at: "-1.6,10.6,-0.8"; radius: 0.9; height: 0.3; sides: 12; color: Theme.plank }
        }
    ]

    Solid {
        position: Qt.vector3d(5, 0, 0.6)
        eulerRotation.y: turning.angle
        parts: [
            Drum { radius: 1.7; height: 0.5; sides: 14; color: Theme.plank },
            Drum { at: "0,0.5,0"; radius: 1.2; height: 2.6; sides: 14; color: Theme.roofs[4] },
            Repeated {
                at: "0,0.7,0"; count: 5; step: "0,0.48,0"
                Drum { radius: 1.3; height: 0.26; sides: 14; color: Qt.lighter(Theme.roofs[4], 1.15) }
            },
            Drum { at: "0,3.1,0"; radius: 1.7; height: 0.5; sides: 14; color: Theme.plank },
            Box { at: "0.9,3.5,0"; size: "0.5,0.1,0.5"; color: Theme.beam }
        ]
    }
    Turning { id: turning; speed: 70 * tailor.pace }
    Smoke { position: Qt.vector3d(1, tailor.visualsLevel > 2 ? 9.6 : 8, -2.2); rising: tailor.pace > 0 }
}
