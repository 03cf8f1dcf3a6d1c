import QtQuick
import Fernhallow

/// Shallow water within `points`, behind a beach that reaches out into the sea.
Group {
    id: lagoon

    property list<real> points

    Slab { at: "0,0.045,0"; points: lagoon.points.map((value) => value * 1.24); color: Qt.lighter(Theme.water, 1.22) }
    Slab { at: "0,0.07,0"; points: lagoon.points.map((value) => value * 1.16); color: Theme.sand }
    Slab { at: "0,0.1,0"; points: lagoon.points; color: Theme.foam }
    Slab { at: "0,0.12,0"; points: lagoon.points.map((value) => value * 0.94); color: Theme.shallows }
    Slab { at: "0,0.14,0"; points: lagoon.points.map((value) => value * 0.7); color: Theme.water }
}
