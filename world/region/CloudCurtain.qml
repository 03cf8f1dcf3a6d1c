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
        shade: 0.015

        Ball { at: "0,-2,0"; size: "19,10,14"; sides: 18 }
        Ball { at: "1.5,2.4,-1"; size: "11,7.4,9"; sides: 16 }
        Ball { at: "8,-2,3"; size: "14,7.6,11"; sides: 16 }
        Ball { at: "-8,-2,2.4"; size: "13,6.8,10"; sides: 16 }
    }
    component Bank: Model {
        id: bank

        required property int side

        x: side * ((clouds.way + 0.25) * clouds.width + clouds.drift)
        castsShadows: false
        geometry: SolidGeometry {
            part: Group {
                Slab {
                    at: "0,1,0"
                    // Wavy where the map goes on, for the puffs leave gaps
                    points: Array.from({length: 50}, (_, i) => i % 2 ? (i % 4 === 1 ? -0.42 : -0.45) : 0.015 * i - 0.36)
                        .concat([0.36, 0.5, -0.36, 0.5]).map((share, i) => share * (i % 2 ? clouds.depth : clouds.width))
                }
                // The hem, where the map goes on
                Puffs {
                    at: Qt.vector3d(0, 0, -clouds.depth * 0.43)
                    area: Qt.vector2d(clouds.width * 0.54, 8); count: 32; seed: 3 + bank.side
                }
                Puffs {
                    at: Qt.vector3d(0, 0, -clouds.depth * 0.12)
                    area: Qt.vector2d(clouds.width * 0.54, clouds.depth * 0.6); count: 84; seed: 7 + bank.side
                }
            }
        }
        materials: DefaultMaterial { specularAmount: 0; diffuseColor: "#8d949c"; emissiveFactor: "0.56,0.6,0.64" }
    }

    Bank { side: -1 }
    Bank { side: 1 }
}
