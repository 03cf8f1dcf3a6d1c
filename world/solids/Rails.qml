import QtQuick
import Fernhallow

/// A straight piece of track for carts, along x.
Group {
    id: rails

    property real length: 12

    Repeated {
        at: Qt.vector3d(-rails.length / 2 + 0.4, 0.08, 0); count: rails.length / 1.1; step: "1.1,0,0"
        Box { size: "0.4,0.16,2.2"; bevel: 0.03; color: Theme.beam }
    }
    Box { at: "0,0.2,-0.7"; size: Qt.vector3d(rails.length, 0.18, 0.18); bevel: 0.02; color: Theme.iron }
    Box { at: "0,0.2,0.7"; size: Qt.vector3d(rails.length, 0.18, 0.18); bevel: 0.02; color: Theme.iron }
}
