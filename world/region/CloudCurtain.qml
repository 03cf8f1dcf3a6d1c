import QtQuick
import QtQuick3D
import Fernhallow

/// Clouds over a part of the map that is still locked. They drift apart when it is revealed.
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

        Ball { at: "0,-4,0"; size: "14,13,13"; sides: 16 }
        Ball { at: "7,-4,2"; size: "11,10.4,10.4"; sides: 14 }
        Ball { at: "-6.6,-4,-1.4"; size: "11.6,10.8,11"; sides: 14 }
        Ball { at: "2.6,-4,7"; size: "10,9,9.6"; sides: 14 }
        Ball { at: "-4.4,-4,6.4"; size: "9.4,8.4,9"; sides: 14 }
        Ball { at: "3.6,-4,-6"; size: "10.6,9.4,10"; sides: 14 }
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
                    // The edge towards the visible map is wavy, to fill the gaps between the puffs
                    points: Array.from({length: 50}, (_, i) => i % 2 ? (i % 4 === 1 ? -0.42 : -0.45) : 0.0106 * i - 0.255)
                        .concat([0.255, 0.5, -0.255, 0.5]).map((share, i) => share * (i % 2 ? clouds.depth : clouds.width))
                }
                // The edge towards the visible map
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
        materials: DefaultMaterial { specularAmount: 0; diffuseColor: "#7f858c"; emissiveFactor: "0.66,0.7,0.74" }
    }

    Bank { side: -1 }
    Bank { side: 1 }
}
