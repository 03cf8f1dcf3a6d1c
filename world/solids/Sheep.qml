import QtQuick
import Fernhallow

Group {
    Repeated {
        at: "-0.45,0,-0.25"; count: 2; step: "0.9,0,0"
        Drum { radius: 0.1; height: 0.5; sides: 5; color: Theme.darkWood }
        Drum { at: "0,0,0.5"; radius: 0.1; height: 0.5; sides: 5; color: Theme.darkWood }
    }
    Ball { at: "0,0.35,0"; size: "1.7,1.1,1.15"; sides: 9; color: Theme.cloth }
    Ball { at: "-0.4,0.7,0"; size: "0.9,0.8,0.9"; sides: 7; color: Theme.cloth }
    Ball { at: "0.95,0.7,0"; size: "0.6,0.65,0.5"; sides: 7; color: Theme.darkWood }
    Ball { at: "0.85,1.15,0"; size: "0.5,0.35,0.5"; sides: 6; color: Theme.cloth }
}
