import QtQuick
import Fernhallow

/// Where light glitters on the water. It leans a little downstream, which tells the light where to drift.
Group {
    tilt: "0,0,-1"

    Slab { at: "0,0.2,0"; points: [-2, 0, 0, -0.7, 2, 0, 0, 0.7] }
    Slab { at: "1.4,0.2,1"; points: [-1.4, 0, 0, -0.5, 1.4, 0, 0, 0.5] }
}
