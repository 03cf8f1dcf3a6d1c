import QtQuick
import Fernhallow

/// Somebody on a ladder sets the hands of the tower clock.
///
///     ./play --look TowerClock content/pictures/waiting-clock.jpg
WaitingPicture {
    seed: 3

    component Dial: Group {
        Drum { tilt: "90,0,0"; radius: 2.3; height: 0.3; sides: 24; color: Theme.beam }
        Drum { at: "0,0,0.1"; tilt: "90,0,0"; radius: 1.95; height: 0.3; sides: 24; color: Theme.lightText }
        Repeated {
            tilt: "90,0,0"; count: 12; turnStep: 30
            Box { at: "0,0.35,1.6"; size: "0.16,0.12,0.4"; bevel: 0.02; color: Theme.beam }
        }
        Box { at: "0,-0.1,0.45"; size: "0.24,1.6,0.1"; bevel: 0.02; color: Theme.darkWood }
        Box { at: "0.45,-0.12,0.45"; size: "1.1,0.24,0.1"; bevel: 0.02; color: Theme.darkWood }
        Drum { at: "0,0,0.4"; tilt: "90,0,0"; radius: 0.24; height: 0.2; sides: 10; color: Theme.money }
    }
    component Ladder: Group {
        Repeated {
            at: "-0.5,0,0"; count: 2; step: "1,0,0"
            Box { size: "0.16,7,0.16"; bevel: 0.02; color: Theme.plank }
        }
        Repeated {
            at: "0,0.5,0"; count: 9; step: "0,0.75,0"
            Box { size: "1,0.12,0.12"; bevel: 0.02; color: Theme.plank }
        }
    }

    ways: [
        Footpath { points: [-80, 6, -30, 7, -10, 5.6, 4, 6.4, 24, 5, 80, 9]; width: 4 },
        Square { at: "0,0,3"; points: [-8, -5, 0, -6, 8, -5, 9, 1, 7, 5, 0, 6, -7, 5, -9, 1] }
    ]
    parts: [
        Group {
            at: "0,0,1.4"
            scale: 0.78
            Box { size: "6.4,0.8,6.4"; color: Theme.stone }
            Box { size: "5.2,9.4,5.2"; taper: 0.96; color: Theme.wall }
            Box { at: "0,9.2,0"; size: "6,0.5,6"; color: Theme.beam }
            Drum { at: "0,9.7,0"; turn: 45; radius: 4.5; top: 0.2; height: 3.4; sides: 4; color: Theme.roofs[2] }
            Ball { at: "0,13,0"; size: "0.8,0.8,0.8"; sides: 8; color: Theme.money }
            Door { at: "-1.2,0.2,2.6" }
            Dial { at: "0,6.7,2.5" }
            Ladder { at: "2,0,5"; tilt: "-18,0,0" }
        },
        House { at: "-12,0,-6"; turn: 10; scale: 0.9 },
        House { at: "12,0,-7"; turn: -10; scale: 0.9; roofColor: Theme.roofs[1] },
        House { at: "-3,0,-18"; roofColor: Theme.roofs[3]; scale: 0.9 },
        FlowerBed { at: "-3,0,13"; turn: 8 }, FlowerBed { at: "3.4,0,13"; turn: -8 },
        Lantern { at: "-6.6,0,4" }, Bench { at: "-5,0,1.6"; turn: 20 }, Barrel { at: "5,0,2" }
    ]
    Person { look: 3; position: "1.56,3.4,4.5"; eulerRotation.y: 180 }
    Person { look: 0; position: "-4.2,0,5.2"; eulerRotation.y: 160 }
    Person { look: 2; position: "4.8,0,5"; eulerRotation.y: 220 }
}
