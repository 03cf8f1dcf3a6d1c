import QtQuick
import Fernhallow

PopupFrame {
    popup: LevelUpPopupViewModel { id: bonus }
    icon: "cart"
    title: heading.text

    Localized { id: heading; key: bonus.warned ? "popup.levelUp.warning.title" : "popup.levelUp.title" }
    Localized { id: message; key: bonus.warned ? "popup.levelUp.warning.text" : "popup.levelUp.text" }
    Localized { id: reset; key: "popup.levelUp.bossTown" }
    Localized { id: money; key: "currency.money" }
    Localized { id: workers; key: "currency.workers" }
    Localized { id: collect; key: price.costs > 0 ? "popup.buyFor" : "popup.collect" }
    Localized { id: leave; key: "popup.levelUp.leave" }

    PopupText { text: message.text }
    PopupText { visible: bonus.temporary; text: reset.text; color: Theme.softText }
    GainRow {
        visible: bonus.money
        icon: "money"; text: money.text; amount: bonus.money

        ScreenPositionSetter { key: ScreenPositionKey.PopupMoneyIcon }
    }
    GainRow {
        visible: bonus.workers
        icon: "worker"; text: workers.text; amount: bonus.workers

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
        id: workersFlight

        animationTemplate: UIParticleAnimationTemplate {
            particle: "worker"
            startPosition: ScreenPositionKey.PopupWorkerIcon
            endPosition: ScreenPositionKey.TownWorkerAmountIcon
        }
    }
    buttons: [
        PopupButton { visible: bonus.warned; text: leave.text; tint: Theme.groove; onClicked: bonus.close() },
        PopupButton {
            text: collect.text
            icon: price.costs > 0 ? "diamond" : ""
            price: price.costs > 0 ? price.costsText : ""
            tint: price.costs > 0 ? Theme.diamonds : Theme.money
            affordable: price.affordable
            onClicked: price.buy()

            DiamondCostsButton {
                id: price

                trackingId: bonus.trackingId
                costs: bonus.costs
                onBought: {
                    if (bonus.money) moneyFlight.spawn(10)
                    if (bonus.workers) workersFlight.spawn(5)
                    bonus.take()
                }
            }
        }
    ]
}
