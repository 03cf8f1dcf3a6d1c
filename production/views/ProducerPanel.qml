import QtQuick
import QtQuick.Layouts
import Fernhallow

/// The panel of the selected producer: its output and inputs, the price and gain of its next level, and the tap button.
Item {
    id: place

    readonly property bool wide: width > 860
    readonly property bool roomy: width > 1000 || !wide && width > 540
    /// The needs stand beside the buttons. Where there is less room, one line for each reaches below them.
    readonly property bool needsBeside: wide && roomy
    readonly property alias panelHeight: panel.height

    /// This button has refused a purchase.
    signal moneyMissing(Item button)
    signal workersMissing(Item button)

    /// The start of flights of earned amounts. It lies above the panel, so that the panel stays readable.
    component Outlet: Item {
        property alias key: setter.key

        x: parent.width / 2
        y: -100

        ScreenPositionSetter { id: setter }
    }
    component Fact: FactTile {
        Layout.fillWidth: true
        implicitHeight: 62
    }
    component Deed: ActionButton {
        Layout.fillWidth: true
        implicitWidth: 144
    }

    BuiltProducerDetailsViewHandler {
        id: details

        onEntered: panel.enter()
        onOutputLevelRaised: { levelHop.restart(); moneyHop.restart(); gloryHop.restart() }
        onWorkerLevelRaised: workersHop.restart()
        onMoneyMissing: place.moneyMissing(upgrade)
        onWorkersMissing: place.workersMissing(hire)
        onPaid: (money, glory) => gains.show(money, glory)
    }
    TickGains {
        id: gains

        sounds: ["coin"]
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
    }
    UnlockGate { id: upgradeGate; type: UnlockConditionType.OutputUpgradeButton }
    UnlockGate { id: hireGate; type: UnlockConditionType.WorkerUpgradeButton }
    UnlockGate { id: efficiencyGate; type: UnlockConditionType.ProducerEfficiencyDisplay }
    ProducerProduct { id: product; producerType: details.producerType }
    Localized { id: productName; key: product.nameKey }
    Localized { id: richer; key: outlook.upgradeGain ? "producer.upgrade.gain" : "producer.upgrade.little"; parameters: [outlook.upgradeGain] }
    Localized { id: faster; key: "producer.hire.gain"; parameters: [outlook.hireGain] }
    Localized { id: byItself; key: "producer.hire.first" }
    Localized { id: name; key: details.nameKey }
    Localized { id: level; key: "producer.level"; parameters: [details.outputLevel] }
    Localized { id: moneyWord; key: "producer.money" }
    Localized { id: gloryWord; key: "producer.glory" }
    Localized { id: efficiencyWord; key: "producer.efficiency" }
    Localized { id: hireWord; key: "producer.hire" }
    Localized { id: upgradeWord; key: "producer.upgrade" }
    Bounce { id: levelHop; target: levelChip }
    Bounce { id: moneyHop; target: moneyTile }
    Bounce { id: gloryHop; target: gloryTile }
    Bounce { id: workersHop; target: workersChip }

    DetailsPanel {
        id: panel

        readonly property real side: place.roomy ? Theme.margin : 20

        x: (parent.width - width - (place.wide ? 132 : 0)) / 2
        anchors.bottom: parent.bottom
        shown: details.displayed
        width: place.wide ? Math.min(parent.width - 132, 900) : Math.min(parent.width, 576)
        height: content.height + (place.wide ? 28 : 40)

        ProducerOutlook { id: outlook }
        GridLayout {
            id: content

            anchors.centerIn: parent
            width: parent.width - 2 * panel.side
            columns: place.wide ? 2 : 1
            columnSpacing: 16
            rowSpacing: place.wide ? 6 : 12

            ColumnLayout {
                spacing: place.wide ? 4 : 8

                RowLayout {
                    Layout.rightMargin: place.wide ? 0 : 48
                    spacing: 8

                    TitleText {
                        Layout.fillWidth: true
                        Layout.preferredHeight: 40
                        verticalAlignment: Text.AlignVCenter
                        text: name.text
                    }
                    Chip { id: levelChip; icon: details.starred ? "star" : ""; text: level.text }
                    Chip { id: workersChip; icon: "worker"; text: details.workers }
                }
                RowLayout {
                    spacing: 10

                    LabourBar { Layout.fillWidth: true }
                    BodyText {
                        visible: efficiencyGate.open
                        text: efficiencyWord.text + " " + details.efficiency
                        font.pixelSize: 17
                        strong: true
                        color: Theme.supply[details.supplyQuality]

                        SequentialAnimation on opacity {
                            running: details.displayed && details.inefficient
                            loops: Animation.Infinite
                            alwaysRunToEnd: true

                            NumberAnimation { to: 0.45; duration: 400; easing.type: Easing.InOutSine }
                            NumberAnimation { to: 1; duration: 400; easing.type: Easing.InOutSine }
                        }
                        UnlockBurst { gate: efficiencyGate }
                    }
                }
                RowLayout {
                    spacing: 8

                    Fact {
                        id: moneyTile

                        text: moneyWord.text
                        icon: "money"
                        value: details.moneyPerTick

                        Outlet { key: ScreenPositionKey.ProducerDetailsMoneyPerTickIcon }
                    }
                    Fact {
                        id: gloryTile

                        text: gloryWord.text
                        icon: "glory"
                        value: details.gloryPerTick

                        Outlet { key: ScreenPositionKey.ProducerDetailsGloryPerTickIcon }
                    }
                    Fact { text: productName.text; icon: product.icon; value: outlook.made }
                }
            }
            RowLayout {
                Layout.row: place.wide ? 0 : 2
                Layout.column: place.wide ? 1 : 0
                Layout.rowSpan: place.needsBeside && needs.visible ? 2 : 1
                Layout.fillWidth: !place.wide
                spacing: 10

                Deed {
                    id: hire

                    visible: hireGate.open
                    text: hireWord.text
                    note: outlook.hireGain ? faster.text : byItself.text
                    icon: "worker"
                    price: details.workerPrice
                    tint: Theme.workers
                    affordable: details.workersAffordable
                    enabled: hireBlock.interactable
                    onClicked: details.upgradeWorkerLevel()

                    SequentialAnimation on glow {
                        running: details.displayed && details.unstaffed && details.workersAffordable
                        loops: Animation.Infinite
                        alwaysRunToEnd: true

                        NumberAnimation { to: 1.16; duration: 450; easing.type: Easing.InOutSine }
                        NumberAnimation { to: 1; duration: 450; easing.type: Easing.InOutSine }
                    }
                    TownBlockableButton { id: hireBlock; blockableID: TownBlockableID.UpgradeProducerWorkerLevelButton }
                    ScreenPositionSetter { key: ScreenPositionKey.ProducerUIWorkerButton }
                    UnlockBurst { gate: hireGate }
                }
                Deed {
                    id: upgrade

                    visible: upgradeGate.open
                    text: upgradeWord.text
                    note: richer.text
                    icon: "money"
                    price: details.price
                    affordable: details.affordable
                    enabled: upgradeBlock.interactable
                    onClicked: details.upgradeOutputLevel()

                    TownBlockableButton { id: upgradeBlock; blockableID: TownBlockableID.UpgradeProducerOutputLevelButton }
                    ScreenPositionSetter { key: ScreenPositionKey.ProducerUIUpgradeButton }
                    UnlockBurst { gate: upgradeGate }
                }
            }
            Column {
                id: needs

                Layout.row: 1
                Layout.column: 0
                Layout.columnSpan: place.needsBeside ? 1 : content.columns
                Layout.fillWidth: true
                Layout.preferredWidth: 1
                visible: outlook.needs.length > 0

                Repeater {
                    model: outlook.needs.length

                    NeedLine {
                        required property int index

                        width: needs.width
                        need: outlook.needs[index]
                    }
                }
            }
        }
        CircleButton {
            anchors { right: parent.right; top: parent.top; margins: 18 }
            visible: !place.wide
            width: 44
            height: 44
            tint: Theme.chip
            icon: "close"
            onClicked: details.close()
        }
    }
    TapButton {
        x: place.wide ? panel.x + panel.width + 16 : panel.x + panel.width - width - 12
        y: place.wide ? parent.height - height - 18 : panel.y - height - 14
        opacity: panel.opacity
        visible: panel.visible
        onClicked: details.tap()
    }
}
