import QtQuick
import QtQuick3D
import Fernhallow

/// A covered wagon on its way through the country. The screen between the towns and the map shows a picture of it. It
/// is square, so that a tall window sees its middle from top to bottom, and a wide one from side to side. After a
/// change:
///
///     ./play --look TravelPicture content/pictures/travel-wagon.jpg
World {
    id: picture

    width: 1920
    height: 1920
    multisampled: true
    distance: 49
    slant: 36
    target: afloat ? "0,0,8.4" : "0.5,0,-2"

    /// Whether the journey goes by boat.
    property bool afloat: false

    component Wheel: Group {
        id: wheel

        property real size: 1

        Drum { at: "0,0,-0.12"; tilt: "90,0,0"; radius: wheel.size; height: 0.24; sides: 18; color: Theme.darkWood }
        Drum { at: "0,0,-0.15"; tilt: "90,0,0"; radius: wheel.size * 0.8; height: 0.3; sides: 18; color: Theme.bank }
        Box { at: Qt.vector3d(0, -wheel.size * 0.8, 0); size: Qt.vector3d(0.16, wheel.size * 1.6, 0.36); bevel: 0; color: Theme.beam }
        Box { at: "0,-0.08,0"; size: Qt.vector3d(wheel.size * 1.6, 0.16, 0.36); bevel: 0; color: Theme.beam }
        Drum { at: "0,0,-0.25"; tilt: "90,0,0"; radius: 0.24; height: 0.5; sides: 8; color: Theme.money }
    }
    component Wagon: Group {
        id: wagon

        /// Whether a wheel on the near side is missing.
        property bool broken: false

        Box { at: "0,0.95,0"; size: "5.6,1.05,2.5"; taper: 1.06; bevel: 0.06; color: Theme.plank }
        Box { at: "0,1.9,0"; size: "5.9,0.2,2.8"; bevel: 0.05; color: Theme.beam }
        Drum { at: "-2.5,2.3,0"; tilt: "0,0,-90"; radius: 1.5; height: 4.3; sides: 20; color: Theme.cloth }
        Repeated {
            at: "-2.58,2.3,0"; count: 4; step: "1.42,0,0"
            Drum { tilt: "0,0,-90"; radius: 1.58; height: 0.18; sides: 20; color: Theme.roofs[0] }
        }
        Drum { at: "1.72,2.3,0"; tilt: "0,0,-90"; radius: 1.2; height: 0.14; sides: 18; color: Theme.darkWood }
        Box { at: "2.6,2,0"; size: "0.7,0.35,2.2"; bevel: 0.05; color: Theme.beam }
        Repeated {
            at: "-1.7,1.05,-1.5"; count: wagon.broken ? 1 : 2; step: "0,0,3"
            Wheel { size: 1.05 }
            Wheel { at: "3.5,-0.15,0"; size: 0.9 }
        }
        Wheel { visible: wagon.broken; at: "1.8,0.9,1.5"; size: 0.9 }
        Barrel { at: "-3.4,1,0.4"; scale: 0.8 }
        Repeated {
            at: "4.4,1.2,-0.62"; count: 2; step: "0,0,1.24"
            Box { size: "3.8,0.14,0.14"; bevel: 0.02; color: Theme.beam }
        }
    }
    component Horse: Group {
        id: horse

        property color coat: "#b5793f"

        Repeated {
            at: "-0.95,0,-0.36"; count: 2; step: "0,0,0.72"
            Drum { tilt: "0,0,9"; radius: 0.2; top: 0.26; height: 1.5; sides: 7; color: horse.coat }
            Drum { at: "1.9,0,0"; tilt: "0,0,-7"; radius: 0.2; top: 0.26; height: 1.5; sides: 7; color: horse.coat }
            Drum { at: "-0.02,-0.02,0"; radius: 0.24; height: 0.28; sides: 7; color: Theme.darkWood }
            Drum { at: "1.92,-0.02,0"; radius: 0.24; height: 0.28; sides: 7; color: Theme.darkWood }
        }
        Ball { at: "0,1,0"; size: "3,1.5,1.35"; color: horse.coat }
        Drum { at: "0.95,1.7,0"; tilt: "0,0,-32"; radius: 0.52; top: 0.34; height: 1.5; sides: 9; color: horse.coat }
        Ball { at: "2.1,2.62,0"; size: "1.25,0.72,0.62"; sides: 9; color: horse.coat }
        Ball { at: "2.55,2.56,0"; size: "0.5,0.55,0.52"; sides: 8; color: Theme.bank }
        Repeated {
            at: "1.72,3.1,-0.2"; count: 2; step: "0,0,0.4"
            Drum { radius: 0.13; top: 0; height: 0.45; sides: 5; color: horse.coat }
        }
        Repeated {
            at: "0.78,2.05,0"; count: 4; step: "0.24,0.32,0"
            Ball { size: "0.5,0.55,0.34"; sides: 6; color: Theme.darkWood }
        }
        Drum { at: "-1.35,1.95,0"; tilt: "0,0,150"; radius: 0.2; top: 0.3; height: 1.2; sides: 7; color: Theme.darkWood }
        Drum { at: "0.62,1.74,0"; tilt: "0,0,-90"; radius: 0.74; height: 0.22; sides: 14; color: Theme.roofs[0] }
    }

    component Sailer: Group {
        Boat { scale: 1.9 }
        Drum { at: "0.4,1.4,0"; radius: 0.13; height: 6; sides: 7; color: Theme.beam }
        Box { at: "-1.3,2.3,0.1"; tilt: "-30,0,0"; size: "3.3,4.6,0.12"; taper: 0.3; bevel: 0.02; color: Theme.lightText }
        Box { at: "-1.3,2.9,-0.22"; tilt: "-30,0,0"; size: "3,0.8,0.18"; taper: 0.87; bevel: 0.02; color: Theme.roofs[0] }
        Box { at: "-1.3,2.2,0.1"; size: "3.7,0.16,0.16"; bevel: 0.02; color: Theme.beam }
        Box { at: "0.9,6.9,0"; size: "1,0.5,0.08"; bevel: 0.02; color: Theme.roofs[0] }
        Barrel { at: "2.4,1.2,0.2"; scale: 0.8 }
        Sack { at: "1.3,1.4,0.4"; scale: 0.9 }
    }

    Ground {
        width: 300
        depth: 260
        seed: 4
        parts: [
            Footpath { points: [-120, -2, -60, 3, -34, 4.5, -16, 2.6, 0, 1.6, 14, 2.4, 28, -1, 44, -10, 80, -14]; width: 4.6 },
            Footpath { points: [-9, 2, -11, -6, -9.5, -13, -13, -24, -8, -40]; width: 2.4 },
            Footpath { points: [9.5, 2, 11, -5, 10, -13]; width: 2.2 },
            River { points: [-120, 22, -50, 17, -24, 12.6, -4, 14, 14, 12, 34, 16, 70, 13, 120, 20]; width: 7.6 },
            Meadow { at: "0,0,-4"; width: 60; depth: 7; tufts: 40; flowers: 34; seed: 3 },
            Meadow { at: "0,0,7.4"; width: 60; depth: 2.6; tufts: 30; flowers: 26; seed: 6 },
            Meadow { at: "0,0,23"; width: 60; depth: 9; tufts: 60; flowers: 50; seed: 8 }
        ]
    }
    Solid {
        parts: [
            Wagon { visible: !picture.afloat; at: "-2.6,0,1.9"; turn: 3 },
            Horse { visible: !picture.afloat; at: "3.6,0,1.7"; turn: 2 },
            Sailer { visible: picture.afloat; at: "-0.4,0,13.2"; turn: -6 },
            Signpost { at: "8,0,-0.9"; scale: 1.25 },

            House { at: "-15,0,-13.4"; turn: 12; scale: 0.86 },
            House { at: "-1.6,0,-18"; turn: -5; scale: 0.8; roofColor: Theme.roofs[1] },
            House { at: "20.5,0,-14"; turn: -14; scale: 0.86; roofColor: Theme.roofs[3] },
            Field { at: "-27,0,-6"; turn: 8; width: 11; depth: 7; rows: 5 },
            Field { at: "27,0,-4"; turn: -16; width: 11; depth: 6; rows: 5; crop: 1 },
            Fence { color: Theme.beam; points: [-7, -8.6, -2, -9.4, 4, -9, 7.6, -7.4] },
            Sheep { at: "-2,0,-11.4"; turn: 20 }, Sheep { at: "2.6,0,-11"; turn: 160 }, Sheep { at: "5,0,-12.6"; turn: -30 },
            HayBale { at: "-21.4,0,-2.6"; turn: 30 },

            Tree { at: "-8,0,-3.6"; tone: 2; scale: 0.9 }, Tree { at: "-21,0,-10.5" }, Tree { at: "6.6,0,-20"; tone: 1 },
            Tree { at: "15.4,0,-5"; scale: 0.95; tone: 0 }, Tree { at: "26,0,-18"; tone: 2 }, Tree { at: "-7,0,-21"; tone: 0 },
            Tree { at: "-13,0,8"; tone: 0; scale: 0.8 }, Tree { at: "17,0,7.6"; tone: 2; scale: 0.85 },
            Tree { at: "-14,0,21.4"; tone: 1 }, Tree { at: "12.6,0,21.6"; tone: 2; scale: 0.9 },
            Bush { at: "-5,0,22"; tone: 0 }, Bush { at: "5.4,0,21"; scale: 0.8 }, Rock { at: "1.6,0,19.8"; scale: 0.6 },
            Bush { at: "-5.4,0,-4.6"; tone: 0 }, Bush { at: "4.4,0,-4.4"; scale: 0.8 }, Bush { at: "12.4,0,6.6" },
            Bush { at: "-4.4,0,7.6"; scale: 0.8; tone: 0 },
            Rock { at: "6.2,0,7.8"; scale: 0.7 }, Rock { at: "-17,0,7.2"; scale: 0.8 },
            Duck { at: "-8,0.1,15.4" }, Duck { at: "-10.2,0.1,14.4"; scale: 0.7 }, Duck { at: "-11.8,0.1,15"; scale: 0.7 },
            Lilies { at: "7,0,15.4" }, Lilies { at: "-3.4,0,17"; turn: 60; scale: 0.8 },
            Reeds { at: "1.4,0,9.2" }, Reeds { at: "-9,0,9.4"; scale: 0.9 },

            Wood { at: "-34,0,-37"; width: 52; depth: 22; pines: 50; trees: 5; seed: 3 },
            Wood { at: "24,0,-40"; width: 60; depth: 24; pines: 62; trees: 5; seed: 5 },
            Wood { at: "0,0,-64"; width: 130; depth: 26; pines: 120; trees: 0; seed: 7 }
        ]
    }
    Mill { position: Qt.vector3d(11, 0, -17.5); eulerRotation.y: -12; scale: Qt.vector3d(0.85, 0.85, 0.85); pace: 0 }
    Smoke { position: Qt.vector3d(-12.6, 6.8, -15.4); scale: Qt.vector3d(0.8, 0.8, 0.8) }
    Person { look: 5; position: picture.afloat ? Qt.vector3d(-2.6, 1, 13.2) : Qt.vector3d(0.1, 2.25, 1.85); eulerRotation.y: 80 }
    Person { look: 2; position: Qt.vector3d(-8.6, 0, 3.2); eulerRotation.y: 70 }
    Person { look: 0; position: Qt.vector3d(-9.8, 0, -6.4); eulerRotation.y: 20 }
}
