import QtQuick
import Fernhallow

/// The overlay of a running event in the town: the remaining time and, while its producer is selected, the gains. Its
/// position is the middle of its upper edge.
Item {
    id: overlay

    readonly property bool running: event.running
    property real presence: running ? 1 : 0

    onRunningChanged: if (running) beginning.restart()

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
    // Whoever goes on tapping where the event was started must not select the ground, for that would end the tapping.
    Timer { id: beginning; interval: 1000 }
    PressArea {
        x: -overlay.x
        y: -overlay.y
        width: overlay.parent.width
        height: overlay.parent.height
        visible: beginning.running
    }
    Loader {
        anchors.horizontalCenter: parent.horizontalCenter
        active: overlay.presence > 0
        opacity: overlay.presence
        scale: 0.7 + 0.3 * overlay.presence
        sourceComponent: ActionEventBoard { view: event }
    }
}
