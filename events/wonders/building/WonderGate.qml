import QtQuick
import Fernhallow

/// The porch of the hall, with a rose window and two turrets.
Group {
    Box { size: "7.4,8.4,5"; color: Theme.cloth }
    Gable { at: "0,8.4,0"; turn: 90; size: "5,3,7.4"; color: Theme.cloth }
    Roof { at: "0,8.2,0"; turn: 90; size: "5.8,3.3,8"; color: Theme.roofs[0] }
    RoundArch { at: "0,0,2.5"; span: 4.2; height: 3.4; frame: Theme.money; inside: Theme.roofs[3] }
    RoundArch { at: "0,0,2.7"; span: 3; height: 3.3; frame: Theme.beam; inside: Theme.darkWood }
    Drum { at: "0,8.1,2.4"; tilt: "90,0,0"; radius: 1.5; height: 0.3; sides: 14; color: Theme.money }
    Drum { at: "0,8.1,2.5"; tilt: "90,0,0"; radius: 1.1; height: 0.3; sides: 14; color: Theme.water }
    Repeated {
        at: "-4.2,0,2"; count: 2; step: "8.4,0,0"
        Drum { radius: 1.15; height: 8.6; sides: 10; color: Theme.wall }
        Drum { radius: 1.4; height: 0.8; sides: 10; color: Theme.stone }
        Drum { at: "0,8.2,0"; radius: 1.45; height: 0.5; sides: 10; color: Theme.money }
        Drum { at: "0,8.7,0"; radius: 1.6; top: 0; height: 3.6; sides: 10; color: Theme.roofs[0] }
        Ball { at: "0,12,0"; size: "0.7,0.7,0.7"; sides: 7; color: Theme.money }
        Box { at: "0,3.4,1.1"; size: "1.2,3.6,0.2"; color: Theme.roofs[1] }
    }
    Box { at: "0,0,3.4"; size: "2.6,0.08,2.2"; bevel: 0; color: Theme.roofs[0] }
}
