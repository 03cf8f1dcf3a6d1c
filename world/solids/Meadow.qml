import QtQuick
import Fernhallow

/// Tufts and flowers over an area around its middle.
Group {
    id: meadow

    property real width: 20
    property real depth: 10
    property int tufts: 12
    property int flowers: 8
    property int seed: 1

    Scattered {
        area: Qt.vector2d(meadow.width, meadow.depth); count: meadow.tufts; seed: meadow.seed
        Drum { radius: 0.22; top: 0; height: 0.7; sides: 4; color: Theme.leaves[0] }
        Drum { at: "0.3,0,0.1"; tilt: "0,0,-20"; radius: 0.2; top: 0; height: 0.6; sides: 4; color: Theme.leaves[0] }
        Drum { at: "-0.3,0,0.1"; tilt: "0,0,20"; radius: 0.2; top: 0; height: 0.5; sides: 4; color: Theme.leaves[1] }
    }
    Scattered {
        area: Qt.vector2d(meadow.width, meadow.depth); count: meadow.flowers; seed: meadow.seed + 1
        Ball { at: "0,0.2,0"; size: "0.4,0.3,0.4"; sides: 5; color: Theme.flowers[0] }
        Ball { at: "0.7,0.15,0.4"; size: "0.35,0.3,0.35"; sides: 5; color: Theme.flowers[1] }
        Ball { at: "-0.5,0.15,0.6"; size: "0.35,0.3,0.35"; sides: 5; color: Theme.flowers[2 + meadow.seed % 2] }
    }
}
