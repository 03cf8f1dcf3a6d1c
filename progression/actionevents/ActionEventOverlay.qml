import QtQuick
import Fernhallow

/// The overlay of a running event in the town: the remaining time and, while its producer is selected, the gains. Its
/// position is the middle of its upper edge.
Item {
    id: overlay

    property real presence: event.running ? 1 : 0

    Behavior on presence { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }

    component Answer: UIParticleAnimationTemplate { effect: "ActionEventFlight.qml"; particleLifetime: 0.12 }

    ActionEventViewModel {
        id: event

        moneyFlight: Answer { particle: "money"; endPosition: ScreenPositionKey.TownMoneyAmountIcon }
        gloryFlight: Answer { particle: "glory"; particleLifetime: 0; endPosition: ScreenPositionKey.TownGloryIcon }
        diamondFlight: Answer {
            particle: "diamond"
            particleLifetime: 0.4
            endPosition: ScreenPositionKey.TownDiamondsAmountIcon
        }
    }
    Loader {
        anchors.horizontalCenter: parent.horizontalCenter
        active: overlay.presence > 0
        opacity: overlay.presence
        scale: 0.7 + 0.3 * overlay.presence
        sourceComponent: ActionEventBoard { view: event }
    }
}
