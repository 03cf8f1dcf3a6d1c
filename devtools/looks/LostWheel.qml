import QtQuick
import Fernhallow

/// A full wagon that lost a wheel. The horse has time to graze.
///
///     ./play --look LostWheel content/pictures/waiting-wheel.jpg
WaitingPicture {
    seed: 4

    ways: Footpath { points: [-80, 2, -30, 5, -12, 3, 0, 1.6, 14, 2.6, 30, -1, 80, -8]; width: 5 }
    parts: [
        TravelPicture.Wagon { at: "-2.2,0.1,0.8"; turn: 4; tilt: "6,0,6"; scale: 1.4; broken: true },
        TravelPicture.Wheel { at: "1.2,0.3,5.4"; tilt: "-80,0,0"; size: 1.5 },
        TravelPicture.Horse { at: "5.6,0,-3.4"; turn: -16; scale: 1.15 },
        Crate { at: "-7.4,0,3.6"; turn: 20; scale: 1.2 }, Sack { at: "-6,0,5"; scale: 1.2 }, Barrel { at: "-8.6,0,1.4"; scale: 1.2 },
        House { at: "-12,0,-12"; turn: 10; scale: 0.9; roofColor: Theme.roofs[1] },
        House { at: "11,0,-15"; turn: -10; scale: 0.9 },
        Field { at: "-1,0,-13"; width: 10; depth: 7; rows: 5 },
        Pond { at: "0.4,0,14.4"; points: [-6, -1, -3, -3, 2, -2.4, 6, -2, 6.4, 1, 2, 3, -4, 2.6] },
        Duck { at: "0,0.2,13.6" }, Duck { at: "-1.8,0.2,14.6"; scale: 0.7 },
        Fence { color: Theme.beam; points: [-7, -7.4, -2, -8, 4, -7.6, 7.6, -6.4] }
    ]
    Person { look: 5; position: "-1.8,0,5"; eulerRotation.y: 120 }
    Person { look: 3; position: "4,0,4.6"; eulerRotation.y: 230 }
}
