import QtQuick
import Fernhallow

/// The money and glory that were earned during an absence or a time warp. They fly to their counters when the player
/// collects them.
Column {
    id: gains

    property string money
    property string glory

    function collect() {
        moneyFlight.spawn(10)
        if (gloryRow.visible) gloryFlight.spawn(10)
    }

    width: parent ? parent.width : 0
    spacing: Theme.gap

    Localized { id: moneyWord; key: "currency.money" }
    Localized { id: gloryWord; key: "currency.glory" }

    GainRow {
        icon: "money"; text: moneyWord.text; amount: "+" + gains.money

        ScreenPositionSetter { key: ScreenPositionKey.PopupMoneyIcon }
    }
    GainRow {
        id: gloryRow

        visible: gains.glory !== "0"
        icon: "glory"; text: gloryWord.text; amount: "+" + gains.glory

        ScreenPositionSetter { key: ScreenPositionKey.PopupWorkerIcon }
    }
    UIParticleSpawner {
        id: moneyFlight

        animationTemplate: UIParticleAnimationTemplate {
            particle: "money"
            startPosition: ScreenPositionKey.PopupMoneyIcon
            endPosition: ScreenPositionKey.TownMoneyAmountIcon
        }
    }
    UIParticleSpawner {
        id: gloryFlight

        animationTemplate: UIParticleAnimationTemplate {
            particle: "glory"
            startPosition: ScreenPositionKey.PopupWorkerIcon
            endPosition: ScreenPositionKey.TownGloryIcon
        }
    }
}
