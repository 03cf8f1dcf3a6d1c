import QtQuick
import QtQuick3D
import Fernhallow

/// Birds on the wind, high above the map.
Node {
    id: breeze

    property alias from: wind.from
    property alias to: wind.to

    Model {
        castsShadows: false
        opacity: 0.12
        geometry: PathMesh { id: wind; height: 9; width: 0.5; segments: 24 }
        materials: DefaultMaterial { lighting: DefaultMaterial.NoLighting; cullMode: Material.NoCulling }
    }
    PathDecorator { id: birds; path: wind; density: 0.16 }
    Repeater3D {
        model: birds.starts
        Node {
            id: bird

            required property real modelData

            position: flight.position
            rotation: flight.rotation

            Bird { eulerRotation.y: -90; beat: 900 + 400 * bird.modelData }
            PathDecoration {
                id: flight

                decorator: birds
                pathProgress: bird.modelData
                progressSpeed: 0.03
            }
        }
    }
}
