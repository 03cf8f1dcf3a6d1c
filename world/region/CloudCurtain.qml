import QtQuick
import QtQuick3D
import Fernhallow

/// Clouds over a part of the map that nobody has reached. They part when it is revealed.
Node {
    id: clouds

    property real width: 420
    property real depth: 130
    property bool parted: false
    property bool animated: false
    property real way: parted ? 1 : 0
    property real drift: 0

    visible: way < 1

    Behavior on way {
        enabled: clouds.animated
        NumberAnimation { duration: 3200; easing.type: Easing.InOutSine }
    }
    SequentialAnimation on drift {
        running: clouds.visible
        loops: Animation.Infinite
        NumberAnimation { to: 5; duration: 9000; easing.type: Easing.InOutSine }
        NumberAnimation { to: 0; duration: 9000; easing.type: Easing.InOutSine }
    }

    component Puffs: Scattered {
        shade: 0.02

        Ball { size: "11,8,10"; sides: 14 }
        Ball { at: "6,0,1.5"; size: "8,5.6,7.4"; sides: 12 }
        Ball { at: "-5.6,0,2"; size: "7.4,5,7"; sides: 12 }
    }
    component Bank: Model {
        id: bank

        required property int side

        x: side * ((clouds.way + 0.25) * clouds.width + clouds.drift)
        castsShadows: false
        geometry: SolidGeometry {
            part: Group {
                Slab {
                    at: "0,2,0"
                    // Wavy where the map goes on, for the puffs leave gaps
                    points: Array.from({length: 50}, (_, i) => i % 2 ? (i % 4 === 1 ? -0.39 : -0.44) : 0.015 * i - 0.36)
                        .concat([0.36, 0.5, -0.36, 0.5]).map((share, i) => share * (i % 2 ? clouds.depth : clouds.width))
                }
                // The hem, where the map goes on
                Puffs {
                    at: Qt.vector3d(0, 0, -clouds.depth * 0.47)
                    area: Qt.vector2d(clouds.width * 0.54, 7); count: 34; seed: 3 + bank.side
                }
                Puffs {
                    at: Qt.vector3d(0, 0, -clouds.depth * 0.12)
                    area: Qt.vector2d(clouds.width * 0.54, clouds.depth * 0.6); count: 90; seed: 7 + bank.side
                }
            }
        }
        materials: DefaultMaterial { specularAmount: 0; diffuseColor: "#dbe3ec"; emissiveFactor: "0.16,0.18,0.21" }
    }

    Bank { side: -1 }
    Bank { side: 1 }
}
