import QtQuick
import Fernhallow

/// A trimmed hedge along x.
Group {
    id: hedge

    property real length: 8

    Box {
        size: Qt.vector3d(hedge.length, 1.3, 1.2); bevel: 0.3; taper: 0.94; color: Theme.leaves[1]
    }
    Repeated {
        at: Qt.vector3d(-hedge.length / 2, 0, 0); count: 2; step: Qt.vector3d(hedge.length, 0, 0)
        Ball { at: "0,0.5,0"; size: "1.7,1.7,1.7"; sides: 9; color: Theme.leaves[0] }
    }
}
