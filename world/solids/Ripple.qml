import QtQuick
import Fernhallow

/// A streak of light on the water.
Group {
    id: ripple

    color: Theme.glitter

    Slab { at: "0,0.13,0"; points: [-1.6, 0, 0, -0.13, 1.6, 0, 0, 0.13]; color: ripple.color }
    Slab { at: "0.9,0.13,0.6"; points: [-1, 0, 0, -0.1, 1, 0, 0, 0.1]; color: ripple.color }
}
