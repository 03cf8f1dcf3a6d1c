import QtQuick
import Fernhallow

/// A round arch in a wall that looks at the viewer: a window, a door or a niche.
Group {
    id: arch

    property real span: 2
    /// The height at which the arch begins to curve.
    property real height: 2.6
    property color frame: Theme.stone
    property color inside: Theme.lamplight

    Box { size: Qt.vector3d(arch.span + 0.6, arch.height, 0.4); bevel: 0; color: arch.frame }
    Drum { at: Qt.vector3d(0, arch.height, -0.2); tilt: "90,0,0"; radius: arch.span / 2 + 0.3; height: 0.4; sides: 14; color: arch.frame }
    Box { size: Qt.vector3d(arch.span, arch.height, 0.56); bevel: 0; color: arch.inside }
    Drum { at: Qt.vector3d(0, arch.height, -0.28); tilt: "90,0,0"; radius: arch.span / 2; height: 0.56; sides: 14; color: arch.inside }
}
