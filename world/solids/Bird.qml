import QtQuick
import Fernhallow

/// A gull on the wing, flying along x.
Group {
    Ball { at: "0,-0.2,0"; size: "1.3,0.4,0.4"; sides: 7; color: Theme.cloth }
    Box { at: "0,0,0.85"; tilt: "-16,0,0"; size: "0.5,0.08,1.5"; bevel: 0.02; color: Theme.cloth }
    Box { at: "0,0,-0.85"; tilt: "16,0,0"; size: "0.5,0.08,1.5"; bevel: 0.02; color: Theme.cloth }
}
