import QtQuick
import Fernhallow

/// A channel along `points` between a lagoon and the open sea below it on the map. Its water is as high as that of the
/// lagoon.
Group {
    id: inlet

    property list<real> points
    readonly property vector2d mouth: Qt.vector2d(points[points.length - 2], points[points.length - 1])

    Ribbon { at: "0,0.1,0"; points: inlet.points; width: 12; color: Theme.foam }
    Ribbon { at: "0,0.12,0"; points: inlet.points; width: 10.6; color: Theme.shallows }
    Ribbon { at: "0,0.14,0"; points: inlet.points.concat([inlet.mouth.x, inlet.mouth.y + 4]); width: 6; color: Theme.water }
    // The sea begins where the surf ends, and covers the round ends of the banks
    Slab {
        at: Qt.vector3d(inlet.mouth.x, 0.15, inlet.mouth.y)
        points: [-7, 4, 0, 4, 7, 4, 8, 9, -8, 9]; color: Theme.water
    }
}
