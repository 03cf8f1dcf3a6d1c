import QtQuick
import QtQuick3D
import Fernhallow

/// The base of all buildings: what stands still is one model of `parts`, which look at `level`; what moves stands beside it.
Node {
    id: building

    required property BuildingPlace place
    /// Around what can be tapped.
    property vector3d size: Qt.vector3d(12, 9, 9)
    property alias parts: solid.parts
    /// An empty plot waits where it is not built yet.
    property bool hasPlot: true

    readonly property int level: place.visualsLevel
    readonly property real pace: level > 0 ? place.pace : 0

    visible: level > 0

    Solid { id: solid }
}
