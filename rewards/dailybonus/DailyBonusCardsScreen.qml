import QtQuick
import Fernhallow

/// The screen of the player's daily bonus cards.
ScreenSheet {
    view: View { type: ViewKind.DailyBonusCardsScreen }
    title: heading.text
    widest: 640

    Localized { id: heading; key: "dailyBonus.screen" }

    Column {
        width: parent.width
        spacing: 14

        DailyBonusCardMenuElementContainer {}
    }
    ActionButton {
        width: parent.width
        text: more.text
        tint: Theme.glory
        onClicked: shop.openDailyBonusCards()

        ShopLink { id: shop }
        Localized { id: more; key: "shop.toCards" }
    }
}
