import QtQuick
import QtQuick3D
import Fernhallow

/// A model of any number of parts. Parts that don't move relative to each other belong into one solid. A solid that
/// moves about casts no shadow.
Model {
    id: solid

    property alias parts: group.parts
    property alias paint: matt.tint
    /// The texture of shadows, which the ShadowMap sets.
    property Texture shadows

    geometry: SolidGeometry { part: Group { id: group } needed: solid.visible; compact: true }
    materials: Matt {
        id: matt

        shadowArea: solid.shadows?.area ?? Qt.vector4d(0, 0, 1, 1)
        shadowPicture: TextureInput { texture: solid.shadows }
    }
}
