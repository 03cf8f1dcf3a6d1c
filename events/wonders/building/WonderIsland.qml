import QtQuick
import Fernhallow

/// The hill on which the wonder is built, with the path that leads around it.
Group {
    id: island

    readonly property list<real> shore: [-33, -8, -22, -24, 0, -29, 23, -23, 33, -5, 30, 15, 15, 27, -4, 30, -22, 24, -32, 10]

    Slab { at: "0,-1.4,0"; points: island.shore; height: 1.4; taper: 1.02; color: Theme.ground }
    Slab { at: "0,-5.6,0"; points: island.shore.map(value => value * 0.98); height: 4.4; taper: 1.04; color: Theme.soil }
    Slab { at: "0,-10,0"; turn: 20; points: island.shore.map(value => value * 0.88); height: 4.6; taper: 1.16; color: Qt.darker(Theme.soil, 1.12) }
    Slab { at: "0,-15,0"; turn: 50; points: island.shore.map(value => value * 0.72); height: 5.2; taper: 1.8; color: Qt.darker(Theme.soil, 1.25) }
    Slab { at: "0,0.03,0"; points: [-31, -4, -25, -14, -20, 0, -22, 16, -29, 10]; color: Theme.patches[0] }
    Slab { at: "0,0.03,0"; points: [30, -4, 24, -14, 20, 0, 16, 22, 28, 13]; color: Theme.patches[1] }
    Drum { radius: 23.4; top: 23; height: 0.08; sides: 40; color: Theme.path }
    Drum { radius: 21; top: 20.4; height: 0.14; sides: 40; color: Theme.patches[1] }
    Ribbon { at: "0,0.18,0"; points: [0, 17, 0, 22, -0.6, 27]; width: 4.6; color: Theme.path }

    Pine { at: "-28,0,-8"; scale: 1.3 } Pine { at: "-24,0,-15"; scale: 1.6; tone: 1 } Pine { at: "-18,0,-22"; scale: 1.2; tone: 2 }
    Pine { at: "-9,0,-25"; scale: 1.4 } Pine { at: "10,0,-25"; scale: 1.2; tone: 1 } Pine { at: "20,0,-20"; scale: 1.5 }
    Pine { at: "26,0,-13"; scale: 1.1; tone: 2 } Pine { at: "-30,0,-2"; scale: 0.9; tone: 2 }
    Tree { at: "-26,0,13"; tone: 2 } Tree { at: "26.5,0,13"; scale: 0.9 } Tree { at: "29,0,-6"; tone: 2; scale: 0.9 }
    Bush { at: "-8,0,26.4" } Bush { at: "7,0,26.4"; tone: 0 } Bush { at: "-20,0,21.6"; scale: 1.1; tone: 0 } Bush { at: "20,0,20.6"; scale: 1 }
    Rock { at: "-29,0,8" } Rock { at: "24,0,-2"; scale: 0.8 }
    Lantern { at: "-3.6,0,24.6" } Lantern { at: "3,0,24.6" }
}
