import QtQuick
import Fernhallow

/// A paved place within `points`.
Group {
    id: square

    property list<real> points

    Slab { at: "0,0.12,0"; points: square.points; color: Qt.darker(Theme.path, 1.08) }
    Slab { at: "0,0.14,0"; points: square.points.map((value) => value * 0.95 ); color: Theme.path }
}
