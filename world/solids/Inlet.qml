import QtQuick
import Fernhallow

/// A channel along `points` between a lagoon and the open sea below it on the map. Its water is as high as that of the
/// lagoon.
Group {
    id: inlet

    property list<real> points
    readonly property vector2d source: Qt.vector2d(points[0], points[1])
    readonly property vector2d mouth: Qt.vector2d(points[points.length - 2], points[points.length - 1])

    /// Water that is `width` wide between the banks, and opens towards both ends.
    component Reach: Slab {
        property real width
        property real from: inlet.source.y
        property real to: inlet.mouth.y + 4

        points: [
            inlet.source.x - width * 0.75, from, inlet.source.x + width * 0.75, from,
            (inlet.source.x + inlet.mouth.x) / 2 + width * 0.5, (from + to) / 2,
            inlet.mouth.x + width * 0.52, to, inlet.mouth.x - width * 0.52, to,
            (inlet.source.x + inlet.mouth.x) / 2 - width * 0.5, (from + to) / 2
        ]
    }

    Reach { at: "0,0.1,0"; width: 11; from: inlet.source.y + 2; color: Theme.foam }
    Reach { at: "0,0.12,0"; width: 9.6; from: inlet.source.y + 2; color: Theme.shallows }
    Reach { at: "0,0.14,0"; width: 6; to: inlet.mouth.y + 8; color: Theme.water }
    // The sea begins where the surf ends, and covers the ends of the banks
    Slab {
        at: Qt.vector3d(inlet.mouth.x, 0.15, inlet.mouth.y)
        points: [-7, 3.7, 0, 3.7, 7, 3.7, 9, 9, -9, 9]; color: Theme.water
    }
}
