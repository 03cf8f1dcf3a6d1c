import QtQuick
import Fernhallow

/// A streak of light on the water. Its slant downstream gives the shader the direction in which to move the light.
Group {
    tilt: "0,0,-1"

    Slab { at: "0,0.2,0"; points: [-2, 0, 0, -0.7, 2, 0, 0, 0.7] }
    Slab { at: "1.4,0.2,1"; points: [-1.4, 0, 0, -0.5, 1.4, 0, 0, 0.5] }
}
