import QtQuick
import QtQuick3D
import Fernhallow

/// The workers' house, which grows from a tent to a small castle in six steps.
Building {
    id: home

    plot: Camp {}
    size: Qt.vector3d(12, 10, 9)
    roof: Theme.workers
    parts: [
        Group {
            visible: home.visualsLevel === 1
            Drum { radius: 3.4; top: 0.2; height: 4.6; sides: 7; color: Theme.cloth }
            Drum { at: "0,3.4,0"; radius: 1; top: 0.3; height: 1.4; sides: 7; color: home.roof }
            Box { at: "0,0,2.4"; tilt: "-34,0,0"; size: "1.3,2.3,0.4"; color: Theme.darkWood }
            Repeated {
                at: "4,0,2.4"; count: 5; turnStep: 72
                Drum { at: "0,0.1,0.3"; tilt: "72,0,0"; radius: 0.14; height: 0.8; sides: 5; color: Theme.beam }
            }
        },
        House {
            visible: home.visualsLevel === 2
            width: 7; depth: 5.4; walls: 3.2; windows: 1; roofColor: home.roof
        },
        House {
            visible: home.visualsLevel > 2
            at: home.visualsLevel > 3 ? "-1.6,0,-0.6" : "0,0,0"
            width: 9; depth: 6.4; walls: home.visualsLevel > 4 ? 6.4 : 4; roofColor: home.roof
        },
        Repeated {
            visible: home.visualsLevel > 4
            at: "-5,4.3,2.6"; count: 3; step: "2.7,0,0"
            Windowpane { boxColor: home.roof }
        },
        House {
            visible: home.visualsLevel > 3
            at: "5,0,0.6"; width: 4.6; depth: 6; walls: home.visualsLevel > 4 ? 4.4 : 3.2
            windows: 1; chimney: false; roofColor: home.roof
        },
        Group {
            visible: home.visualsLevel > 5
            at: "-6,0,1.8"
            Drum { radius: 2; height: 9.4; sides: 12; color: Theme.wall }
            Drum { radius: 2.2; height: 0.9; sides: 12; color: Theme.stone }
            Drum { at: "0,9.2,0"; radius: 2.4; height: 0.5; sides: 12; color: Theme.beam }
            Drum { at: "0,9.7,0"; radius: 2.5; top: 0; height: 3.8; sides: 12; color: home.roof }
            Ball { at: "0,13.2,0"; size: "0.7,0.7,0.7"; sides: 8; color: Theme.money }
            Box { at: "0,6.4,1.8"; size: "0.9,1.4,0.5"; color: Theme.lamplight }
        },
        // Tools lean at the wall, and wash hangs on a line
        Barrel { visible: home.visualsLevel > 1; at: "4.4,0,4.4" },
        Group {
            visible: home.visualsLevel > 2
            at: "-2,0,5"
            Repeated {
                at: "-2,0,0"; count: 2; step: "4,0,0"
                Box { size: "0.14,2,0.14"; bevel: 0.02; color: Theme.beam }
            }
            Box { at: "0,1.85,0"; size: "4,0.05,0.05"; bevel: 0.01; color: Theme.cloth }
            Box { at: "-1.1,0.95,0"; size: "0.8,0.9,0.08"; bevel: 0.02; color: Theme.roofs[0] }
            Box { at: "0,1.05,0"; size: "0.7,0.8,0.08"; bevel: 0.02; color: Theme.cloth }
            Box { at: "1.1,0.95,0"; size: "0.8,0.9,0.08"; bevel: 0.02; color: Theme.money }
        }
    ]

    Smoke {
        position: home.visualsLevel > 3 ? Qt.vector3d(1.1, home.visualsLevel > 4 ? 10.6 : 8, -1.9) : Qt.vector3d(2.7, 8, -1.3)
        rising: home.visualsLevel > 2
    }
}
