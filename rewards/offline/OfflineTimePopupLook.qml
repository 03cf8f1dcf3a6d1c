import QtQuick
import Fernhallow

PopupFrame {
    popup: OfflineTimePopupViewModel { id: offline; onCollected: gains.collect() }
    icon: "hourglass"
    title: heading.text

    InstancedSoundPlayer { clips: ["coin"]; playDelay: "0.03,0.15" }
    Localized { id: heading; key: "popup.offlineTimeEarnings.title" }
    Localized { id: message; key: "popup.offlineTimeEarnings.text"; parameters: [offline.time] }
    Localized { id: collect; key: "popup.collect" }
    Localized { id: more; key: "popup.offlineTimeEarnings.getBonusText"; parameters: [offline.boostText] }

    PopupText { text: message.text }
    EarnedGains { id: gains; money: offline.money; glory: offline.glory }
    buttons: [
        PopupButton {
            visible: !offline.boosted
            text: more.text
            icon: price.costs > 0 ? "diamond" : ""
            price: price.costs > 0 ? price.costsText : ""
            tint: Theme.diamonds
            onClicked: price.buy()

            DiamondCostsButton { id: price; costs: offline.boostCosts; onBought: offline.boost() }
        },
        PopupButton { text: collect.text; tint: Theme.money; onClicked: offline.close() }
    ]
}
