import QtQuick
import Fernhallow

/// A duck that swims along x.
Group {
    Ball { at: "0,-0.15,0"; size: "1.5,0.8,0.9"; sides: 8; color: Theme.cloth }
    Ball { at: "-0.65,0.12,0"; size: "0.7,0.45,0.5"; sides: 6; color: Theme.cloth }
    Ball { at: "0.5,0.45,0"; size: "0.6,0.6,0.55"; sides: 7; color: Theme.pines[0] }
    Ball { at: "0.85,0.62,0"; size: "0.42,0.16,0.3"; sides: 5; color: Theme.money }
}
