import QtQuick
import Fernhallow

/// The shadow of a tree on flat ground. Where trees are small and many, it is drawn instead of cast.
Slab {
    at: "0,0.045,0"
    points: [-1.1, 1.1, -1.2, -0.6, 1.4, -4.4, 3.6, -5, 3.9, -3.4, 1.3, 0.8]
    color: Qt.darker(Theme.ground, 1.16)
}
