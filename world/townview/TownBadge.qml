import QtQuick
import Fernhallow

/// The badge of the open town: its level, its name, and the progress to the next level.
Panel {
    id: badge

    signal levelRaised(int level)

    implicitWidth: 254
    implicitHeight: 56
    visible: gate.open

    TownLevelViewHandler {
        id: town

        moneyFlight: UIParticleAnimationTemplate {
            particle: "money"
            particleLifetime: 0.8
            startPosition: ScreenPositionKey.TownLevelIcon
            endPosition: ScreenPositionKey.TownMoneyAmountIcon
        }
        workersFlight: UIParticleAnimationTemplate {
            particle: "worker"
            particleLifetime: 0.8
            startPosition: ScreenPositionKey.TownLevelIcon
            endPosition: ScreenPositionKey.TownWorkerAmountIcon
        }
        diamondsFlight: UIParticleAnimationTemplate {
            particle: "diamond"
            particleLifetime: 0.8
            startPosition: ScreenPositionKey.TownLevelIcon
            endPosition: ScreenPositionKey.TownDiamondsAmountIcon
        }
        onBlink: hop.restart()
        onLevelRaised: badge.levelRaised(town.level)
    }
    Localized { id: name; key: town.nameKey }
    Localized { id: missing; key: "townLevel.missing"; parameters: [town.gloryMissing] }
    UnlockGate { id: gate; type: UnlockConditionType.TownLevelIcon }
    UnlockBurst { gate: gate }
    Bounce { id: hop; target: medal }

    Medal {
        id: medal

        anchors { left: parent.left; leftMargin: -4; verticalCenter: parent.verticalCenter }
        width: 60
        height: 60
        text: town.level

        ScreenPositionSetter { key: ScreenPositionKey.TownLevelIcon; temporary: true }
    }
    Column {
        anchors { left: medal.right; right: parent.right; leftMargin: 8; rightMargin: 18; verticalCenter: parent.verticalCenter }
        spacing: 0

        TitleText { width: parent.width; text: name.text; font.pixelSize: 20 }
        FillBar {
            width: parent.width
            height: 20
            text: missing.text
            value: town.fillAmount
            eases: false
            tint: Theme.yes

            ScreenPositionSetter { key: ScreenPositionKey.TownGloryIcon; temporary: true }
        }
    }
}
