import QtQuick
import Fernhallow

/// An area over the stock of diamonds. A tap opens the shop's page of diamonds, once the shop is unlocked.
Pressable {
    anchors.fill: parent
    visible: gate.open
    enabled: block.interactable
    onClicked: shop.openDiamonds()

    ShopLink { id: shop }
    UnlockGate { id: gate; type: UnlockConditionType.ShopCondition }
    GlobalBlockableButton { id: block; blockableID: GlobalBlockableID.AddDiamondsButton }

    Rectangle {
        x: 24
        y: parent.height - 17
        width: 24
        height: 24
        radius: 12
        color: Theme.yes
        border { color: Theme.panel; width: Theme.line }

        Rectangle { anchors.centerIn: parent; width: 12; height: 3; radius: 1.5; color: Theme.lightText }
        Rectangle { anchors.centerIn: parent; width: 3; height: 12; radius: 1.5; color: Theme.lightText }
    }
}
