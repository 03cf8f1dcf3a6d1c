import QtQuick
import Fernhallow

/// A golden knob with a pole and a flag, for the tip of a roof.
Group {
    id: pennant

    property color cloth: Theme.roofs[0]

    Ball { size: "0.9,0.9,0.9"; sides: 8; color: Theme.money }
    Drum { radius: 0.1; height: 3.2; sides: 5; color: Theme.darkWood }
    Drum { at: "0.7,2.5,-0.05"; tilt: "90,0,0"; radius: 1.2; height: 0.1; sides: 3; color: pennant.cloth }
}
