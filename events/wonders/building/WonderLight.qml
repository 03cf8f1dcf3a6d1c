import QtQuick
import QtQuick3D
import Fernhallow

/// The light of the finished wonder, with the sparks and balloons that circle it.
Node {
    id: light

    /// An angle in degrees that grows with time.
    property real angle: 0
    readonly property color flame: "#ffd84d"

    component Balloon: Group {
        id: balloon

        property color cloth

        Ball { at: "0,2,0"; size: "4.6,5,4.6"; sides: 12; color: balloon.cloth }
        Drum { at: "0,4.1,0"; radius: 2.36; height: 0.8; sides: 12; color: Theme.cloth }
        Drum { at: "0,1.3,0"; radius: 0.5; top: 1.6; height: 1.5; sides: 12; color: balloon.cloth }
        Drum { radius: 0.08; height: 1.4; sides: 4; color: Theme.darkWood }
        Box { at: "0,-0.4,0"; size: "1.2,0.9,1.2"; color: Theme.plank }
    }
    component Glow: Model {
        property alias parts: glowing.parts

        castsShadows: false
        receivesShadows: false
        geometry: SolidGeometry { part: Group { id: glowing } needed: light.visible }
        materials: DefaultMaterial { lighting: DefaultMaterial.NoLighting; vertexColorsEnabled: true }
    }

    Glow { parts: Ball { at: "0,-2.2,0"; size: "4.6,4.6,4.6"; sides: 14; color: light.flame } }
    Glow { opacity: 0.3; parts: Ball { at: "0,-6,0"; size: "12,12,12"; sides: 24; color: Theme.lamplight } }
    Glow {
        eulerRotation: Qt.vector3d(0, light.angle * 3, 0)
        parts: Repeated {
            count: 9; turnStep: 40
            Ball { at: "0,-1.6,8.6"; size: "0.9,0.9,0.9"; sides: 6; color: light.flame }
            Ball { at: "3,1.6,9.6"; size: "0.55,0.55,0.55"; sides: 6; color: Theme.lamplight }
        }
    }
    Solid {
        visible: light.visible
        castsShadows: false
        eulerRotation.y: -light.angle
        parts: [
            Balloon { at: "-23,-6,4"; cloth: Theme.roofs[0] },
            Balloon { at: "20,0,10"; scale: 0.9; cloth: Theme.money },
            Balloon { at: "8,-9,-24"; cloth: Theme.diamonds }
        ]
    }
}
