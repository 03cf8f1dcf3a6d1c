import QtQuick
import Fernhallow
import Fernhallow.Devtools

DevPage {
    title: "Adverts"

    ShowTallowbyVideoAd { id: adverts }

    ToggleSwitch { icon: "advert"; text: "Use adverts"; on: adverts.useAds; onClicked: adverts.toggleUseAds() }
    DevButton { text: "The maker's video dialog"; onClicked: adverts.OpenTallowbyVideoAd() }
}
