import QtQuick
import Fernhallow

/// Shows the package that the shop recommends.
CircleButton {
    id: button

    required property ShopNotification notification

    visible: gate.open
    enabled: block.interactable
    icon: "shop"
    // The second touch of a double tap must not undo what the first one has done.
    onClicked: if (!doubleTap.running) { notification.toggle(button); doubleTap.start() }

    Timer { id: doubleTap; interval: 400 }
    UnlockGate { id: gate; type: UnlockConditionType.PromotionNotification }
    GlobalBlockableButton { id: block; blockableID: GlobalBlockableID.ShopNotification }
    ScreenPositionSetter { key: ScreenPositionKey.ShopNotification }
}
