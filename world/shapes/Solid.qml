import QtQuick
import QtQuick3D
import Fernhallow

/// Any number of parts as one model: what stands still together belongs into one. One that wanders casts no shadow.
Model {
    id: solid

    property alias parts: group.parts
    property alias paint: matt.tint
    /// The world sets it.
    property Texture shadows

    geometry: SolidGeometry { part: Group { id: group } needed: solid.visible }
    materials: Matt {
        id: matt

        shadowArea: solid.shadows?.area ?? Qt.vector4d(0, 0, 1, 1)
        shadowPicture: TextureInput { texture: solid.shadows }
    }
}
