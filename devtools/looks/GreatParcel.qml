import QtQuick
import Fernhallow

/// A parcel as large as a house, and all who came to see it.
///
///     ./play --look GreatParcel content/pictures/waiting-parcel.jpg
WaitingPicture {
    seed: 6

    component Bow: Group {
        Repeated {
            at: "0,0.2,0"; count: 2; turnStep: 180
            Ball { at: "1.5,0.1,0"; tilt: "0,0,24"; size: "3.2,2,1.4"; sides: 10; color: Theme.roofs[0] }
            Box { at: "1,-0.2,0.9"; turn: -40; size: "2.2,0.14,0.7"; bevel: 0.02; color: Theme.roofs[0] }
        }
        Ball { size: "1.1,1.1,1.1"; sides: 9; color: Qt.darker(Theme.roofs[0], 1.15) }
    }

    ways: [
        Footpath { points: [-80, 5, -30, 6, -10, 4.6, 4, 5.4, 24, 4, 80, 8]; width: 4 },
        Square { at: "0,0,2"; points: [-9, -5, 0, -6, 9, -5, 10, 1, 8, 5, 0, 6, -8, 5, -10, 1] }
    ]
    parts: [
        Group {
            turn: 18
            Box { size: "7.4,5,6"; bevel: 0.12; color: Theme.roofs[3] }
            Box { at: "0,4.4,0"; size: "7.8,1.1,6.4"; bevel: 0.12; color: Qt.lighter(Theme.roofs[3], 1.1) }
            Box { size: "1.1,5.6,6.5"; bevel: 0.02; color: Theme.roofs[0] }
            Box { size: "7.9,5.6,1.1"; bevel: 0.02; color: Theme.roofs[0] }
            Bow { at: "0,5.5,0" }
        },
        Pennants { at: "-8.6,0,-3"; turn: 20; length: 7; height: 4.6 },
        Pennants { at: "8.6,0,-3"; turn: -20; length: 7; height: 4.6; cloth: Theme.roofs[2] },
        Sheep { at: "-2,0,12"; turn: 60 }, Sheep { at: "1.6,0,13.6"; turn: 120 }, Sheep { at: "4,0,11.6"; turn: 80 },
        House { at: "-12,0,-11"; turn: 10; scale: 0.9 },
        House { at: "0,0,-15"; scale: 0.9; roofColor: Theme.roofs[1] },
        House { at: "12,0,-11"; turn: -10; scale: 0.9; roofColor: Theme.roofs[2] }
    ]
    Person { look: 0; position: "-6.4,0,2.6"; eulerRotation.y: 130 }
    Person { look: 3; position: "-4.4,0,4.8"; eulerRotation.y: 150 }
    Person { look: 4; position: "2.8,0,5.2"; eulerRotation.y: 200 }
    Person { look: 1; position: "6,0,3"; eulerRotation.y: 230 }
}
