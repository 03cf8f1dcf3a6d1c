import QtQuick
import Fernhallow

/// The producer that the player has selected: what it makes, what its next level costs, and a button to help it.
Item {
    id: place

    readonly property bool wide: width > 1150

    signal missing(string text)

    /// What is made leaves above its tile, which stays readable.
    component Outlet: Item {
        property alias key: setter.key

        x: parent.width / 2
        y: -26

        ScreenPositionSetter { id: setter }
    }

    BuiltProducerDetailsViewHandler {
        id: details

        tickSounds: ["coin"]
        moneyFlight: UIParticleAnimationTemplate {
            effect: "TapFlight.qml"
            particle: "money"
            particleLifetime: 0.7
            startPosition: ScreenPositionKey.ProducerDetailsMoneyPerTickIcon
            endPosition: ScreenPositionKey.TownMoneyAmountIcon
        }
        gloryFlight: UIParticleAnimationTemplate {
            effect: "TapFlight.qml"
            particle: "glory"
            particleLifetime: 0.7
            startPosition: ScreenPositionKey.ProducerDetailsGloryPerTickIcon
            endPosition: ScreenPositionKey.TownGloryIcon
        }
        onEntered: panel.enter()
        onOutputLevelRaised: { levelHop.restart(); moneyHop.restart(); gloryHop.restart() }
        onWorkerLevelRaised: workersHop.restart()
        onMoneyMissing: amount => { moneyHint.parameters = [amount]; place.missing(moneyHint.text) }
        onWorkersMissing: amount => { workersHint.parameters = [amount]; place.missing(workersHint.text) }
    }
    Localized { id: name; key: details.nameKey }
    Localized { id: level; key: "producer.level"; parameters: [details.outputLevel] }
    Localized { id: moneyWord; key: "producer.money" }
    Localized { id: gloryWord; key: "producer.glory" }
    Localized { id: efficiencyWord; key: "producer.efficiency" }
    Localized { id: hireWord; key: "producer.hire" }
    Localized { id: upgradeWord; key: "producer.upgrade" }
    Localized { id: moneyHint; key: "hint.moneyMissing" }
    Localized { id: workersHint; key: "hint.workersMissing" }
    Bounce { id: levelHop; target: levelChip }
    Bounce { id: moneyHop; target: moneyTile }
    Bounce { id: gloryHop; target: gloryTile }
    Bounce { id: workersHop; target: workersChip }

    DetailsPanel {
        id: panel

        readonly property real inner: width - 2 * Theme.margin

        x: (parent.width - width - (place.wide ? 140 : 0)) / 2
        anchors.bottom: parent.bottom
        shown: details.displayed
        width: place.wide ? Math.min(parent.width - 140, 1104) : Math.min(parent.width, 576)
        height: content.height + 2 * (place.wide ? 24 : Theme.margin)

        Grid {
            id: content

            readonly property real head: place.wide ? panel.inner - facts.width - deeds.width - 2 * columnSpacing : panel.inner

            anchors.centerIn: parent
            columns: place.wide ? 3 : 1
            columnSpacing: 20
            rowSpacing: 18
            verticalItemAlignment: Grid.AlignVCenter

            Column {
                width: content.head
                spacing: 14

                Row {
                    spacing: 10

                    TitleText {
                        width: Math.min(implicitWidth, content.head - chips.width - (place.wide ? 10 : 74))
                        height: 42
                        verticalAlignment: Text.AlignVCenter
                        text: name.text
                    }
                    Row {
                        id: chips

                        anchors.verticalCenter: parent.verticalCenter
                        spacing: 10

                        Chip { id: levelChip; icon: details.starred ? "star" : ""; text: level.text }
                        Chip { id: workersChip; icon: "worker"; text: details.workers }
                    }
                }
                LabourBar { width: parent.width }
            }
            Row {
                id: facts

                readonly property real tile: place.wide ? 98 : (panel.inner - 2 * spacing) / 3

                spacing: 10

                FactTile {
                    id: moneyTile

                    width: facts.tile
                    text: moneyWord.text
                    icon: "money"
                    value: details.moneyPerTick

                    Outlet { key: ScreenPositionKey.ProducerDetailsMoneyPerTickIcon }
                }
                FactTile {
                    id: gloryTile

                    width: facts.tile
                    text: gloryWord.text
                    icon: "glory"
                    value: details.gloryPerTick

                    Outlet { key: ScreenPositionKey.ProducerDetailsGloryPerTickIcon }
                }
                FactTile {
                    width: facts.tile
                    text: efficiencyWord.text
                    value: details.efficiency
                    valueColor: Theme.supply[details.supplyQuality]
                    alarming: details.inefficient
                }
            }
            Row {
                id: deeds

                readonly property real button: place.wide ? 128 : (panel.inner - spacing) / 2

                spacing: 12

                ActionButton {
                    property real glow: 1

                    width: deeds.button
                    text: hireWord.text
                    icon: "worker"
                    price: details.workerPrice
                    tint: details.unstaffed ? Qt.lighter(Theme.workers, glow) : Theme.workers
                    affordable: details.workersAffordable
                    enabled: hireBlock.interactable
                    onClicked: details.upgradeWorkerLevel()

                    SequentialAnimation on glow {
                        running: details.displayed && details.unstaffed
                        loops: Animation.Infinite

                        NumberAnimation { to: 1.3; duration: 450; easing.type: Easing.InOutSine }
                        NumberAnimation { to: 1; duration: 450; easing.type: Easing.InOutSine }
                    }
                    TownBlockableButton { id: hireBlock; blockableID: TownBlockableID.UpgradeProducerWorkerLevelButton }
                }
                ActionButton {
                    width: deeds.button
                    text: upgradeWord.text
                    icon: "money"
                    price: details.price
                    affordable: details.affordable
                    enabled: upgradeBlock.interactable
                    onClicked: details.upgradeOutputLevel()

                    TownBlockableButton { id: upgradeBlock; blockableID: TownBlockableID.UpgradeProducerOutputLevelButton }
                }
            }
        }
        CircleButton {
            anchors { right: parent.right; top: parent.top; margins: 22 }
            visible: !place.wide
            width: 44
            height: 44
            tint: Theme.chip
            icon: "close"
            onClicked: details.close()
        }
    }
    TapButton {
        readonly property bool beside: parent.width > panel.width + width

        x: beside ? panel.x + panel.width + 24 : parent.width - width - 12
        y: beside ? parent.height - height - 18 : panel.y - height - 14
        opacity: panel.opacity
        visible: panel.visible
        onClicked: details.tap()
    }
}
