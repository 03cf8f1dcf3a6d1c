import QtQuick
import Fernhallow

/// The interface over an open town. It fills its place, wide and tall.
Item {
    id: hud

    anchors.fill: parent

    MusicPlayer {}
    TownSound { soundOptions: ["WorkerSpent"]; clips: ["hire"]; playAmount: "1,1" }
    OfflinePay {}
    InterfaceCanvas {
        id: canvas

        ZoomToTransparency { id: distant; near: "0.45,1"; far: "0.95,0.15" }
        TickOutputs { anchors.fill: parent; ceiling: view.from * canvas.height; opacity: distant.opacity }
        Bunting { anchors.fill: parent }

        Row {
            id: stocks

            x: canvas.margin + 6
            y: 18
            spacing: 16

            StockPill { stock: CurrencyDisplay.Money; icon: "money"; position: ScreenPositionKey.TownMoneyAmountIcon }
            StockPill { stock: CurrencyDisplay.Workers; icon: "worker"; position: ScreenPositionKey.TownWorkerAmountIcon }
            StockPill {
                stock: CurrencyDisplay.Diamonds
                icon: "diamond"
                position: ScreenPositionKey.TownDiamondsAmountIcon

                ToDiamondShopButton {}
            }
        }
        TownBadge {
            id: badge

            x: canvas.landscape ? canvas.menuCorner.x - width - 10 : stocks.x
            y: canvas.landscape ? 15 : 78
            onLevelRaised: level => flourish.celebrate(level)
        }
        LevelUpBonusNotifier {}
        NotificationEdge {
            x: canvas.width
            y: canvas.menuCorner.bottom + 14
            // The notifications must end above the tap button. In a tall window it stands on the producer's panel.
            room: canvas.landscape ? (canvas.low ? 3 : 4) : Math.min(6, Math.floor((canvas.height - 640) / 74))
        }
        // Over the notifications, whose words would hide the time that is left.
        ActionEventOverlay { x: canvas.width / 2; y: canvas.landscape ? 78 : 150 }
        WorldMapButton {
            x: canvas.margin
            y: canvas.landscape ? 78 : 146
        }
        PromotionButton { x: canvas.margin; y: canvas.landscape ? 146 : 214; notification: offer.notification }

        FreeView {
            id: view

            from: (badge.y + badge.height) / canvas.height
            to: 1 - (producer.panelHeight + canvas.margin) / canvas.height
        }
        ProducerPanel {
            id: producer

            anchors { fill: parent; margins: canvas.margin }
            onMoneyMissing: button => offer.notification.HandleNotEnoughMoneyForOutputUpgrade(button)
            onWorkersMissing: button => offer.notification.HandleNotEnoughWorkersForWorkerUpgrade(button)
        }
        BuildingSpacePanel {
            anchors { fill: parent; margins: canvas.margin }
            onMoneyMissing: button => offer.notification.HandleNotEnoughMoneyForBuildingProducer(button)
        }
        TownHallPanel { anchors { fill: parent; margins: canvas.margin } }
        WorkerBuildingPanel { anchors { fill: parent; margins: canvas.margin } }
        LevelUpFlourish {
            id: flourish

            x: canvas.width / 2
            y: canvas.height * 0.36
        }
        ShopOffer { id: offer; anchors.fill: parent }
        Item {
            anchors.fill: parent

            UIParticlesAnimationViewModel { type: UIParticleType.WorldParticle }
        }
    }
}
