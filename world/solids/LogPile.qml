import QtQuick
import Fernhallow

/// Logs in a pyramid of `rows`, lying along x.
Group {
    id: pile

    property int rows: 3
    property real length: 5

    component Row: Repeated {
        property int missing: 0
        at: Qt.vector3d(0, 0.48 + missing * 0.8, (missing - pile.rows + 1) * 0.48)
        count: Math.max(0, pile.rows - missing)
        step: "0,0,0.96"
        Drum {
            at: Qt.vector3d(-pile.length / 2, 0, 0); tilt: "0,0,-90"; radius: 0.48; height: pile.length
            sides: 8; color: Theme.beam
        }
        Drum {
            at: Qt.vector3d(-pile.length / 2 - 0.04, 0, 0); tilt: "0,0,-90"; radius: 0.36
            height: pile.length + 0.08; sides: 8; color: Theme.path
        }
    }

    Row {}
    Row { missing: 1 }
    Row { missing: 2 }
    Row { missing: 3 }
}
