import QtQuick
import QtQuick3D
import Fernhallow

/// Parts that reach farther than the town. Shadows fall only in the `area` around their middle, and are finer for it.
Node {
    id: landscape

    property alias parts: group.parts
    property size area: Qt.size(200, 130)

    Group { id: group }
    Model {
        geometry: SolidGeometry { part: group; area: landscape.area; beyond: rest }
        materials: matt
    }
    Model {
        geometry: SolidGeometry { id: rest }
        materials: matt
        castsShadows: false
        receivesShadows: false
    }
    DefaultMaterial { id: matt; specularAmount: 0 }
}
