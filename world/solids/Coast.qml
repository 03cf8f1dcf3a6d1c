import QtQuick
import Fernhallow

/// A large land in the sea, within `points`, with its surf and beach. The sea lies 0.2 below its meadows.
Group {
    id: coast

    property list<real> points

    readonly property list<real> shore: points.concat(points.slice(0, 4))

    Ribbon { at: "0,-0.16,0"; points: coast.shore; width: 17; color: Theme.waves[1] }
    Ribbon { at: "0,-0.13,0"; points: coast.shore; width: 11; color: Qt.lighter(Theme.water, 1.22) }
    Ribbon { at: "0,-0.1,0"; points: coast.shore; width: 7; color: Theme.sand }
    Slab { at: "0,-0.04,0"; points: coast.points; color: Theme.ground }
}
