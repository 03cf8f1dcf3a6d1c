import QtQuick
import Fernhallow

/// Shows the package that the shop recommends.
CircleButton {
    id: button

    required property ShopNotification notification

    visible: gate.open
    enabled: block.interactable
    icon: "shop"
    toggles: true
    onClicked: notification.toggle(button)

    UnlockGate { id: gate; type: UnlockConditionType.PromotionNotification }
    GlobalBlockableButton { id: block; blockableID: GlobalBlockableID.ShopNotification }
    ScreenPositionSetter { key: ScreenPositionKey.ShopNotification }
}
