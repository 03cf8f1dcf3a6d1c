import QtQuick
import Fernhallow

/// The button of a popup that gives its bonus: for an advert, for having premium, or for diamonds.
PopupButton {
    id: button

    /// The price in diamonds in a game without adverts.
    property alias diamondCosts: payment.costs
    property alias trackingId: payment.trackingId
    /// False while the popup has no bonus to give.
    property bool offered: true
    readonly property alias advert: advert
    readonly property bool sold: advert.way === AdButton.Diamonds

    signal granted

    icon: sold ? "diamond" : advert.way === AdButton.Premium ? "crown" : "advert"
    price: sold ? payment.costsText : advert.countdown || (advert.way === AdButton.Premium ? premiumWord.text : advertWord.text)
    tint: sold ? Theme.diamonds : Theme.yes
    affordable: !sold || payment.affordable
    enabled: offered && advert.available && block.interactable
    onClicked: sold ? payment.buy() : advert.way === AdButton.Premium ? advert.GetBonusWithoutAd() : advert.watch()

    AdButton { id: advert; onGranted: button.granted() }
    DiamondCostsButton { id: payment; onBought: advert.paid() }
    GlobalBlockableButton { id: block; blockableID: GlobalBlockableID.PopupWatchAdButton }
    Localized { id: advertWord; key: "advert.word" }
    Localized { id: premiumWord; key: "shop.tab.premium" }
}
