import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    popup: OfflineTimePopupViewModel {
        id: offline

        onCollected: {
            moneyFlight.spawn(10)
            gloryFlight.spawn(10)
        }
    }
    icon: "hourglass"
    title: heading.text

    Localized { id: heading; key: "popup.offlineTimeEarnings.title" }
    Localized { id: message; key: "popup.offlineTimeEarnings.text"; parameters: [offline.time] }
    Localized { id: money; key: "currency.money" }
    Localized { id: glory; key: "currency.glory" }
    Localized { id: collect; key: "popup.collect" }
    Localized { id: more; key: "popup.offlineTimeEarnings.getBonusText"; parameters: [offline.boostText] }

    PopupText { text: message.text }
    GainRow {
        icon: "money"; text: money.text; amount: "+" + offline.money

        ScreenPositionSetter { key: ScreenPositionKey.PopupMoneyIcon }
    }
    GainRow {
        visible: offline.glory !== "0"
        icon: "glory"; text: glory.text; amount: "+" + offline.glory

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
