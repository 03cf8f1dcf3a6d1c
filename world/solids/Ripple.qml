import QtQuick
import Fernhallow

/// A streak of light on the water.
Group {
    Slab { at: "0,0.13,0"; points: [-1.6, 0, 0, -0.13, 1.6, 0, 0, 0.13]; color: Qt.lighter(Theme.water, 1.2) }
    Slab { at: "0.9,0.13,0.6"; points: [-1, 0, 0, -0.1, 1, 0, 0, 0.1]; color: Qt.lighter(Theme.water, 1.2) }
}
