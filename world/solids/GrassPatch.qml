import QtQuick
import Fernhallow

/// A patch of another green in the meadow.
Slab {
    property int tone: 0

    at: Qt.vector3d(0, 0.02 * tone, 0)
    points: tone ? [-6, -3, 2, -5, 8, 0, 3, 4, -6, 4] : [-9, -3, 0, -6, 9, -4, 7, 3, -2, 6, -10, 4]
    color: Theme.patches[tone]
}
