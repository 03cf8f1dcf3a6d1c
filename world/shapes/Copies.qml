import QtQuick3D
import Fernhallow

/// Many copies of the same parts, at the places that its `instancing` names.
Model {
    id: copies

    property alias parts: group.parts
    property Material material: DefaultMaterial { specularAmount: 0 }

    castsShadows: false
    geometry: SolidGeometry { part: Group { id: group } needed: copies.visible; everywhere: true }
    materials: material
}
