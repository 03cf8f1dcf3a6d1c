import QtQuick
import QtQuick3D
import Fernhallow

/// A trade road between two towns of the map; at sea, a lane between buoys. `bend` is its curvature to the side.
Node {
    id: road

    property alias startID: view.startID
    property alias endID: view.endID
    /// The model of the carts, which must face +z.
    property Geometry cart
    property vector3d from
    property vector3d to
    property real bend: 0
    property bool atSea: false

    Solid {
        castsShadows: false
        parts: [
            Footpath { points: view.paved; width: 2; visible: !road.atSea },
            Ribbon { at: "0,0.01,0"; points: view.paved; width: 1.6; color: Theme.waves[1]; visible: road.atSea },
            Dots { at: "0,0.08,0"; points: view.dots; radius: 0.42; color: road.atSea ? Theme.cloth : Theme.path }
        ]
    }
    Model {
        visible: view.open
        castsShadows: false
        instancing: Procession { id: carts }
        geometry: road.cart
        materials: DefaultMaterial { specularAmount: 0 }
    }
    Node { id: best; position: view.bonusPlace }
    Node { id: nearer; position: view.placeAt(0.3) }
    Node { id: farther; position: view.placeAt(0.6) }

    /// The trade bonus of a town, with an arrow towards it unless both towns have the same bonus.
    component Bonus: Row {
        id: bonus

        property string text
        property vector3d way

        visible: text
        spacing: 2

        Icon {
            anchors.verticalCenter: parent.verticalCenter
            visible: !figures.alike
            name: "arrow-down"
            size: 15
            rotation: Math.atan2(-bonus.way.x, bonus.way.z) * 180 / Math.PI
        }
        BodyText { text: bonus.text; font.pixelSize: Theme.smallText; strong: true; color: Theme.softText }
    }

    readonly property Item label: Rectangle {
        width: figures.width + 20
        height: 28
        radius: height / 2
        visible: view.open && (view.bonus || view.returnBonus)
        opacity: room.placed ? 1 : 0
        color: Theme.panel
        border { color: Theme.border; width: 2 }

        Row {
            id: figures

            readonly property bool alike: view.bonus === view.returnBonus

            anchors.centerIn: parent
            spacing: 7

            Bonus { text: view.bonus; way: view.way }
            Bonus { text: figures.alike ? "" : view.returnBonus; way: view.way.times(-1) }
        }
        MapLabel {
            id: room

            anchors: [best, farther, nearer]
            sizes: [Qt.size(road.label.width, road.label.height)]
        }
    }
    TradeRoadViewModel {
        id: view

        readonly property vector3d way: road.to.minus(road.from)
        readonly property vector3d middle: road.from.plus(way.times(0.5)).plus(Qt.vector3d(-way.z, 0, way.x).normalized().times(road.bend))

        /// The position of a label at this share of the road. It is only close to the bent road, which is enough for a
        /// label.
        function placeAt(share) { return road.from.plus(way.times(share)).plus(middle.minus(road.from.plus(way.times(0.5))).times(0.8)); }

        points: [road.from.x, road.from.z, middle.x, middle.z, road.to.x, road.to.z]
        carts: carts
        positionOfTradeBoniDisplay: 0.42
        cartSeconds: 7
        cartsPerSecond: 0.2
        onStatusChecked: StartBuildVisualisationRoutine()
    }
}
