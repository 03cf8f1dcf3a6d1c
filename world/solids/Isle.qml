import QtQuick
import Fernhallow

/// Land in the sea, around its middle: surf, a beach and a meadow within `points`.
Group {
    id: isle

    property list<real> points
    property bool meadow: true

    Slab { at: "0,0.04,0"; points: isle.points.map((value) => value * 1.045); color: Qt.lighter(Theme.water, 1.22) }
    Slab { at: "0,0.05,0"; points: isle.points; color: Theme.sand }
    Slab { at: "0,0.06,0"; points: isle.points.map((value) => value * 0.86); color: Theme.ground; visible: isle.meadow }
    Slab {
        at: "0,0.065,0"; points: isle.points.map((value) => value * 0.4); color: Theme.patches[1]
        visible: isle.meadow
    }
}
