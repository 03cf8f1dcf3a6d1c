import QtQuick
import Fernhallow

PopupFrame {
    popup: CouponWindow { id: window; overOthers: true; onShownChanged: if (shown) field.startTyping() }
    icon: window.redeemed ? "check" : "coupon"
    title: heading.text

    Localized { id: heading; key: "coupon.title" }
    Localized { id: sendWord; key: window.offersReport ? "coupon.yes" : "coupon.redeem" }

    PopupText { text: window.message; color: window.redeemed ? Theme.deepYes : window.refused ? Theme.deepWarning : Theme.text }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: window.redeemed
        spacing: 8

        Repeater {
            model: window.gifts
            Chip { required property var modelData; icon: modelData.icon; text: "+" + modelData.amount }
        }
    }
    InputField {
        id: field

        width: parent.width
        placeholder: "ABCD-1234-EFGH"
        onTextChanged: window.CheckCode(text)
        onAccepted: window.send()
    }
    buttons: PopupButton { text: sendWord.text; enabled: window.sendable; onClicked: window.send() }
}
