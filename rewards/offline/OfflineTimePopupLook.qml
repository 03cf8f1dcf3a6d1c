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
    Localized {
        id: info

        key: "popup.offlineTimeEarnings." + (boost.advert.way === AdButton.Advert ? "adBonus" : "noAdBonus")
        parameters: [offline.boostText]
    }

    PopupText { text: message.text }
    EarnedGains { id: gains; money: offline.money; glory: offline.glory }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: !offline.boosted
        spacing: 10

        Medal { id: factor; width: 44; height: 44; text: offline.factorText }
        BodyText { width: Math.min(implicitWidth, gains.width - factor.width - 10); height: factor.height; wrapMode: Text.Wrap; text: info.text; font.pixelSize: 18; color: Theme.softText }
    }
    buttons: [
        BonusButton {
            id: boost

            visible: !offline.boosted
            text: more.text
            diamondCosts: offline.boostCosts
            trackingId: "OfflineTimeBoost"
            onGranted: offline.boost()
        },
        PopupButton { text: collect.text; tint: Theme.money; onClicked: offline.close() }
    ]
}
