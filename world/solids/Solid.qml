import QtQuick3D
import Fernhallow

/// Any number of parts as one model: what stands still together belongs into one.
Model {
    property alias parts: group.parts

    geometry: SolidGeometry { part: Group { id: group } }
    materials: DefaultMaterial { specularAmount: 0 }
}
