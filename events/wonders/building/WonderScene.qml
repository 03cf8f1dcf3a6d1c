import QtQuick
import QtQuick3D
import Fernhallow

/// The wonder on its island in the sky, with a storey for each grade. The camera draws back as it grows.
World {
    id: scene

    property int grade: 0
    /// Whether new storeys appear with an animation.
    property bool animated: false

    readonly property int stage: Math.max(0, Math.min(grade, 10))
    /// How high the building and its crane reach at each stage.
    property real reach: [20, 20, 24, 24, 28, 31, 33, 44, 44, 54, 60][stage]
    /// The middle tower's top at each stage, and its radius there.
    readonly property real deck: [0, 3, 10, 10, 10, 17, 17, 34, 34, 34, 34][stage]
    readonly property real girth: [9, 10, 6.4, 6.4, 6.4, 3.6, 3.6, 0, 0, 0, 0][stage]

    component Storey: Node {
        id: storey

        property int from
        property alias parts: solid.parts
        readonly property bool built: scene.stage >= from
        property real growth: built ? 1 : 0

        visible: built
        scale: Qt.vector3d(1, Math.max(growth, 0.01), 1)

        Behavior on growth {
            enabled: scene.animated
            NumberAnimation { duration: 900; easing.type: Easing.OutBack }
        }
        Solid { id: solid; visible: storey.built }
    }

    sky: Theme.sky
    shadowLimit: Qt.rect(-45, -70, 120, 110)
    slant: 17
    // From the underside of the island to the top of the crane
    target: Qt.vector3d(0, reach * 0.55 - 13, 0)
    distance: Math.max((reach + 29) * 1.42, 104 * Math.min(height / Math.max(width, 1), 16 / 9))

    Behavior on reach {
        enabled: scene.animated
        NumberAnimation { duration: 900; easing.type: Easing.InOutQuad }
    }
    Turning { id: time; speed: scene.visible ? 9 : 0 }

    Solid {
        castsShadows: false
        receivesShadows: false
        parts: [
            Cloud { at: "-42,10,-26"; scale: 2.2 }, Cloud { at: "44,22,-30"; scale: 2.6 }, Cloud { at: "-30,36,-34"; scale: 1.8 },
            Cloud { at: "40,-12,6"; scale: 1.7 }, Cloud { at: "-39,-14,10"; scale: 2 }, Cloud { at: "72,0,-30"; scale: 3 },
            Cloud { at: "-76,-6,-24"; scale: 2.8 }
        ]
    }
    Node {
        eulerRotation.y: -12

        Solid { parts: WonderIsland {} }
        Solid { visible: scene.stage === 0; parts: WonderPlot {} }

        Storey { from: 1; parts: WonderTerraces {} }
        Storey { from: 2; y: 3; parts: WonderHall {} }
        Storey { from: 3; y: 3; z: 10.4; parts: WonderGate {} }
        Storey { from: 4; parts: Repeated { turn: 50; count: 2; turnStep: 180; WonderSister { at: "0,0,17"; turn: -50 } } }
        Storey { from: 4; parts: Repeated { turn: -50; count: 2; turnStep: 180; WonderSister { at: "0,0,17"; turn: 50 } } }
        Storey { from: 5; y: 10; parts: WonderGardens {} }
        Storey { from: 6; y: 13; parts: WonderBridges {} }
        Storey { from: 7; y: 17; parts: WonderClockTower {} }
        Storey { from: 8; parts: WonderWaterfalls {} }
        Storey { from: 9; y: 34; parts: WonderLantern {} }
        Storey { from: 10; parts: WonderFeast {} }
        WonderLight { y: 38.2; visible: scene.stage === 10; angle: time.angle }

        WonderWorks { visible: scene.stage < 10; deck: scene.deck; girth: scene.girth; mast: scene.reach - 5; angle: time.angle }
        Repeater3D {
            model: 3 + scene.stage

            Node {
                id: stroller

                required property int index

                eulerRotation.y: index * 137 + (index % 2 ? time.angle : -time.angle)

                Person { look: stroller.index; z: 21.6 + stroller.index % 2; eulerRotation.y: stroller.index % 2 ? 90 : -90 }
            }
        }
    }
}
