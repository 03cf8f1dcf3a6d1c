import QtQuick
import Fernhallow

/// The interface over the map of the kingdom.
Item {
    id: hud

    anchors.fill: parent

    MusicPlayer {}
    InterfaceCanvas {
        id: canvas

        Item { anchors.fill: parent; MapLabelLayer { counters: [stocks, badge, home, menu, icons] } }
        Row {
            id: stocks

            x: canvas.margin + 6
            y: 18
            spacing: 16

            StockPill {
                stock: CurrencyDisplay.Diamonds
                icon: "diamond"
                position: ScreenPositionKey.TownDiamondsAmountIcon

                ToDiamondShopButton {}
            }
            StockPill {
                stock: CurrencyDisplay.BuildingMaterial
                icon: "material"
                position: ScreenPositionKey.BuildingMaterialIcon

                KingdomLevelViewHandler { id: kingdom }
                Pressable { anchors.fill: parent; onClicked: kingdom.explainMaterial() }
            }
        }
        Item {
            id: menu

            x: canvas.menuCorner.x
            y: canvas.menuCorner.y
            width: canvas.menuCorner.width
            height: canvas.menuCorner.height
        }
        NotificationEdge {
            id: notifications

            x: canvas.width
            y: canvas.menuCorner.bottom + 14
            room: canvas.low ? 3 : canvas.landscape ? 4 : 7
        }
        // The part of the notifications that stays in sight
        Item {
            id: icons

            x: canvas.width - width
            y: notifications.y
            width: 80
            height: notifications.childrenRect.height
        }
        KingdomBadge {
            id: badge

            // On low screens the name is hidden, for it would cover a town's sign.
            named: !canvas.low
            x: canvas.landscape ? canvas.menuCorner.x - width - 10 : stocks.x
            y: canvas.landscape ? 18 : 78
        }
        LastTownButton {
            id: home

            x: canvas.margin
            y: canvas.landscape ? 78 : 142
        }
        Item {
            anchors.fill: parent

            UIParticlesAnimationViewModel { type: UIParticleType.WorldParticle }
        }
        BossTowns { id: bossTowns }
        Repeater {
            model: bossTowns.locationIDs

            BossTownResetCurtain {
                required property string modelData

                locationID: modelData
            }
        }
    }
}
