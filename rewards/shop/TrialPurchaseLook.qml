import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    popup: TrialPurchase { id: purchase; overOthers: true }
    title: element.name
    widest: 460

    ShopElement { id: element; paymentPackage: purchase.paymentPackage }
    Localized { id: notice; key: "shop.trial.notice" }
    Localized { id: take; key: "shop.trial.take" }
    Localized { id: cancel; key: "shop.trial.cancel" }

    ShopPicture { anchors.horizontalCenter: parent.horizontalCenter; name: element.picture; width: 224; height: frame.low ? 130 : 168 }
    PackageContents {
        width: parent.width
        visible: element.type !== PaymentType.DiamondPack // whose text already lists the contents
        element: element
    }
    PopupText { text: element.info.trim() }
    PopupText { text: notice.text; strong: true; color: Theme.deepYes }
    buttons: [
        PopupButton { text: cancel.text; tint: Theme.groove; onClicked: purchase.close() },
        PopupButton { text: take.text; sound: "level-up"; onClicked: purchase.take() }
    ]
}
