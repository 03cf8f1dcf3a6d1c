import QtQuick
import Fernhallow

/// The place of the shop's offers in a town. The panel exists only while there is one.
Item {
    id: place

    readonly property alias notification: notification

    ShopNotification { id: notification; panel: panel }
    UnlockGate { id: shopGate; type: UnlockConditionType.ShopCondition }

    Loader {
        id: panel

        anchors.horizontalCenter: parent.horizontalCenter
        // In upright windows it lies lower, for buttons are at the left edge above it.
        y: Math.round(parent.height * (parent.height > parent.width ? 0.42 : 0.34) - height / 2)
        active: notification.displayed
        sourceComponent: notification.type === ShopNotification.ShopStartPackage ? promotion : shortage
    }

    component Sheet: Panel {
        id: sheet

        property alias title: heading.text
        property alias description: words.text
        property alias picture: picture.data
        default property alias button: action.data
        property real room
        signal closed

        width: Math.min(action.width ? 600 : 440, room - 40)
        height: Math.max(lines.height, action.height, picture.height) + 36
        NumberAnimation on scale { from: 0.8; to: 1; duration: Theme.calm; easing.type: Easing.OutBack }

        Row { id: picture; x: 16; anchors.verticalCenter: parent.verticalCenter }
        Column {
            id: lines

            anchors { left: picture.right; right: action.left; margins: Theme.gap; verticalCenter: parent.verticalCenter }
            spacing: 4

            BodyText { id: heading; width: parent.width; wrapMode: Text.Wrap; strong: true }
            BodyText { id: words; width: parent.width; visible: text; wrapMode: Text.Wrap; font.pixelSize: 17; color: Theme.softText }
        }
        Row { id: action; anchors { right: parent.right; rightMargin: 22; verticalCenter: parent.verticalCenter } }
        CircleButton { anchors { right: parent.right; top: parent.top; margins: -14 } width: 38; height: 38; icon: "close"; onClicked: sheet.closed() }
    }

    Component {
        id: shortage

        Sheet {
            id: offer

            readonly property bool workers: notification.type === ShopNotification.BuyProducerWorkerLevelWithDiamonds

            room: place.width
            title: missing.text
            description: shopGate.open ? remedy.text : ""
            picture: Icon { name: offer.workers ? "worker" : "money"; size: 52 }
            onClosed: notification.hide()

            PurchaseShortage { id: shortage; type: notification.type; producer: notification.producer; onOver: notification.hide() }
            Localized { id: missing; key: offer.workers ? "offer.workersMissing" : "offer.moneyMissing"; parameters: [shortage.missing] }
            Localized {
                id: remedy

                key: offer.workers ? "offer.workers" : !shortage.costs ? "offer.impossible"
                    : notification.type === ShopNotification.BuildProducerWithDiamonds ? "offer.build" : "offer.upgrade"
                parameters: [shortage.time]
            }
            Localized { id: deed; key: offer.workers ? "offer.hire" : "offer.leap" }
            DiamondCostsButton {
                id: payment

                costs: shortage.costs
                trackingId: offer.workers ? "Quillmere.BuyWorkersWithDiamondsNotificationContent"
                    : "BuyOutputUpgradeWithDiamondsNotificationContentTrackingID"
                onBought: { shortage.paid(); notification.hide() }
                onBuyFailed: notification.hide()
            }

            ActionButton {
                visible: shopGate.open && shortage.costs > 0
                text: deed.text
                icon: "diamond"
                price: payment.costsText
                tint: Theme.diamonds
                affordable: payment.affordable
                onClicked: payment.buy()
            }
        }
    }
    Component {
        id: promotion

        Sheet {
            room: place.width
            title: pitch.text
            description: element.info.trim()
            picture: ShopPicture { name: element.picture; width: 112; height: 84 }
            onClosed: notification.hide()

            PromotedPackage { id: promoted }
            ShopElement { id: element; paymentPackage: promoted.paymentPackage }
            ShopLink { id: shop }
            Localized { id: pitch; key: promoted.paymentPackage === PaymentPackage.DiamondStarter ? "offer.starter" : "offer.default" }

            ActionButton { text: element.price; icon: "shop"; onClicked: { shop.openDiamonds(); notification.hide() } }
        }
    }
}
