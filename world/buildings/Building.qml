import QtQuick
import QtQuick3D
import Fernhallow

/// The base of all buildings: what stands still is one model of `parts`, which look at `visualsLevel`; what moves
/// stands beside it.
Node {
    id: building

    property int visualsLevel: 1
    property real pace: 1
    /// A town may give its buildings roofs of its own.
    property color roof: Theme.roofs[0]
    /// Around what can be tapped.
    property vector3d size: Qt.vector3d(12, 9, 9)
    property alias parts: solid.parts
    /// It can be built now.
    property bool buildable: false
    /// What is there until it is built.
    property Component plot: Plot { size: building.size; beckons: building.buildable; seed: building.size.x }

    visible: visualsLevel > 0

    Solid { id: solid; visible: building.visible }
}
