import QtQuick
import QtQuick3D
import Fernhallow

/// The particles of an emitter, as small chips in one colour. Their model is drawn only while some fly.
Node {
    id: sparks

    /// An AnimationBasedParticleEmission or ActionEventParticles.
    required property QtObject emitter
    property vector3d size: Qt.vector3d(0.25, 0.25, 0.25)
    property color color: Theme.money
    /// They shine by themselves.
    property bool glowing: false

    Copies {
        visible: sparks.emitter.flying
        instancing: sparks.emitter.copies
        parts: Box { size: sparks.size; bevel: 0.02; color: sparks.color }
        material: DefaultMaterial {
            specularAmount: 0
            lighting: sparks.glowing ? DefaultMaterial.NoLighting : DefaultMaterial.FragmentLighting
            vertexColorsEnabled: true
        }
    }
}
