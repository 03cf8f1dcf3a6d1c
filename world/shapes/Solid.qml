import QtQuick3D
import Fernhallow

/// Any number of parts as one model: what stands still together belongs into one.
Model {
    id: solid

    property alias parts: group.parts

    geometry: SolidGeometry { part: Group { id: group } needed: solid.visible }
    materials: DefaultMaterial { specularAmount: 0 }
}
