import QtQuick
import QtQuick3D
import Fernhallow

/// The place of a boss town after a run: the boss is awake and has tidied up.
World {
    id: morning

    /// Whether this is Mount Hiccup; otherwise it is the dragon of Snoring Peak.
    property bool volcanic: false

    sky: Theme.sky
    slant: 24
    // The upper part of the picture is free
    target: "0,2,4"
    distance: Math.max(78, 84 * Math.min(height / Math.max(width, 1), 16 / 9))
    shadowLimit: Qt.rect(-60, -60, 120, 100)

    Ground {
        width: 460
        depth: 400
        color: morning.volcanic ? Theme.water : Theme.ground
        patches: morning.volcanic ? Theme.waves : Theme.patches
        parts: [
            Isle {
                visible: morning.volcanic
                points: [-44, 2, -34, -16, -12, -22, 14, -21, 36, -15, 45, 3, 34, 19, 12, 25, -14, 24, -35, 18]
            },
            // A freshly mown lawn
            Repeated {
                at: "0,0.04,31"; visible: !morning.volcanic; count: 8; step: "0,0,8"
                Slab { points: [-90, -2, 90, -2, 90, 2, -90, 2]; color: Theme.patches[1] }
            },
            Footpath {
                width: 4; visible: !morning.volcanic
                points: [-130, 12, -60, 17, -24, 14, 0, 17, 26, 14, 60, 18, 130, 10]
            }
        ]
    }
    Loader3D { active: !morning.volcanic; sourceComponent: SleepingDragon { awake: true } }
    Loader3D { active: morning.volcanic; sourceComponent: HiccupVolcano {} }
    // The tidied things
    Solid {
        visible: !morning.volcanic
        parts: [
            LogPile { at: "-37,0,5"; turn: 12; rows: 4 }, LogPile { at: "-29,0,7"; turn: -8 },
            PlankPile { at: "26.4,0,6"; turn: -10; layers: 6 }, PlankPile { at: "33.4,0,7.4"; turn: 14 },
            Repeated { at: "-40,0,22"; count: 9; step: "10,0,0"; Hedge { length: 7 } },
            Repeated { at: "-36,0,27.5"; count: 7; step: "12,0,0"; FlowerBed {} },
            Repeated { at: "-33,0,-3"; count: 4; step: "4,0,0"; Crate {} },
            Repeated { at: "24,0,-2"; count: 5; step: "2.6,0,0"; Barrel {} },
            Wood { at: "0,0,-35"; width: 132; depth: 16; pines: 54; trees: 0; scale: 1.4 },
            Peak { at: "-66,0,-96"; height: 40 },
            Peak { at: "10,0,-120"; height: 52 },
            Peak { at: "84,0,-100"; height: 42 },
            // A broom
            Group {
                at: "19.4,0,9.6"; tilt: "0,0,9"
                Drum { at: "0,2.4,0"; radius: 0.3; height: 11; sides: 7; color: Theme.plank }
                Drum { radius: 1.7; top: 0.7; height: 3.2; sides: 11; color: Theme.crops[0] }
                Drum { at: "0,2.6,0"; radius: 0.95; top: 0.75; height: 0.6; sides: 11; color: Theme.roofs[0] }
            }
        ]
    }
    Solid {
        visible: morning.volcanic
        parts: [
            Repeated { at: "-34,0,-9"; count: 5; step: "4,0,4"; Palm {} },
            Repeated { at: "34,0,-9"; count: 5; step: "-4,0,4"; Palm { turn: 120 } },
            Repeated { at: "-14,0,17.6"; count: 4; step: "9.4,0,0"; Parasol {} },
            Boat { at: "-30,0,26"; turn: 20 },
            Boat { at: "36,0,25"; turn: 150 }
        ]
    }
    Solid {
        castsShadows: false
        receivesShadows: false
        parts: [
            Cloud { at: "-46,32,-60"; scale: 2.6 }, Cloud { at: "40,36,-64"; scale: 3 }, Cloud { at: "2,44,-80"; scale: 2.2 }
        ]
    }
}
