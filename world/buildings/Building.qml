import QtQuick
import QtQuick3D
import Fernhallow

/// The base of all buildings: what stands still is one model of `parts`, which look at `visualsLevel`; what moves
/// stands beside it.
Node {
    id: building

    property int visualsLevel: 1
    property real pace: 1
    /// The colour of the roof, which a town may choose for its buildings.
    property color roof: Theme.roofs[0]
    /// The size of the box that can be tapped.
    property vector3d size: Qt.vector3d(12, 9, 9)
    property alias parts: solid.parts
    /// Whether the building can be built now.
    property bool buildable: false
    /// The look of the place until the building is built.
    property Component plot: Plot { size: building.size; beckons: building.buildable; seed: building.size.x }

    visible: visualsLevel > 0

    Solid { id: solid; visible: building.visible }
}
