import QtQuick
import Fernhallow

/// Still water within `points`, with its banks.
Group {
    id: pond

    property list<real> points

    Slab { at: "0,0.07,0"; points: pond.points.map((value) => value * 1.12); color: Theme.bank }
    Slab { at: "0,0.1,0"; points: pond.points; color: Qt.lighter(Theme.water, 1.18) }
    Slab { at: "0,0.12,0"; points: pond.points.map((value) => value * 0.93); color: Theme.water }
}
