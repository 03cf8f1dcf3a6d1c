import QtQuick
import Fernhallow

Group {
    Drum { radius: 3.2; top: 2.8; height: 1; sides: 12; color: Theme.stone }
    Drum { at: "0,0.8,0"; radius: 2.1; top: 1.85; height: 3; sides: 12; color: Theme.cloth }
    Drum { at: "0,3.7,0"; radius: 1.87; top: 1.65; height: 2.6; sides: 12; color: Theme.roofs[0] }
    Drum { at: "0,6.2,0"; radius: 1.66; top: 1.45; height: 2.6; sides: 12; color: Theme.cloth }
    Drum { at: "0,8.7,0"; radius: 2; height: 0.35; sides: 12; color: Theme.stone }
    Drum { at: "0,9,0"; radius: 1; height: 1.5; sides: 10; color: Theme.lamplight }
    Drum { at: "0,10.4,0"; radius: 1.5; top: 0.1; height: 1.4; sides: 12; color: Theme.roofs[0] }
    Ball { at: "0,11.6,0"; size: "0.5,0.5,0.5"; sides: 6; color: Theme.money }
    Door { at: "0,0.9,2"; scale: 0.8 }
}
