import QtQuick
import Fernhallow

/// The mouth of a river, which flows across the beach along `points`, and through the surf into the open sea.
Group {
    id: mouth

    property list<real> points
    property real width: 5
    /// The end of the river's part between banks.
    readonly property list<real> source: [
        points[0] * 1.5 - points[2] * 0.5, points[1] * 1.5 - points[3] * 0.5
    ]
    /// A point beyond the surf, where the river has the colour of the sea.
    readonly property list<real> sea: [points[points.length - 2], points[points.length - 1] + 16]

    Ribbon { at: "0,0.115,0"; points: mouth.points; width: mouth.width; color: Qt.lighter(Theme.water, 1.22) }
    Ribbon { at: "0,0.125,0"; points: mouth.source.concat(mouth.points, mouth.sea); width: mouth.width - 1.2; color: Theme.water }
}
