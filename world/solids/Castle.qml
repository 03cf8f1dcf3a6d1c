import QtQuick
import Fernhallow

/// The old castle of the kings of Fernhallow.
Group {
    id: castle

    property color roofColor: Theme.roofs[2]

    component Tower: Group {
        id: tower

        property real girth: 2.4
        property real height: 10

        Drum { radius: tower.girth; top: tower.girth * 0.92; height: tower.height; sides: 12; color: Theme.wall }
        Drum { at: Qt.vector3d(0, tower.height - 0.3, 0); radius: tower.girth * 1.14; height: 1; sides: 12; color: Theme.stone }
        Drum {
            at: Qt.vector3d(0, tower.height + 0.6, 0)
            radius: tower.girth * 1.25; top: 0.1; height: tower.girth * 2.2; sides: 12; color: castle.roofColor
        }
        Ball { at: Qt.vector3d(0, tower.height + tower.girth * 2.2 + 0.4, 0); size: "0.7,0.7,0.7"; sides: 7; color: Theme.money }
        Box { at: Qt.vector3d(0, tower.height * 0.62, tower.girth * 0.9); size: "0.8,1.7,0.5"; color: Theme.lamplight }
    }

    Slab { points: [-18, -9, 0, -12, 18, -9, 20, 4, 12, 10, -12, 10, -20, 4]; height: 2.4; taper: 0.86; color: Theme.patches[1] }
    Group {
        at: "0,2.2,0"
        Box { size: "20,5,12"; color: Theme.wall }
        Repeated {
            at: "-9.2,4.9,5.6"; count: 10; step: "2.04,0,0"
            Box { size: "1.1,1,0.8"; color: Theme.stone }
        }
        Box { at: "0,0,-2"; size: "11,10,7"; color: Theme.wall }
        Roof { at: "0,9.8,-2"; size: "12.4,4.6,8.4"; color: castle.roofColor }
        Gable { at: "0,10,-2"; size: "11,4,7"; color: Theme.wall }
        Repeated {
            at: "-3.4,6.4,1.5"; count: 3; step: "3.4,0,0"
            Box { size: "1.2,2,0.3"; color: Theme.lamplight }
        }
        Tower { at: "-10,0,6" }
        Tower { at: "10,0,6" }
        Tower { at: "-9.4,0,-5"; height: 13 }
        Tower { at: "9.4,0,-5"; height: 15; girth: 2.8 }
        Box { at: "0,0,5.8"; size: "3.6,4,0.8"; color: Theme.darkWood }
    }
}
