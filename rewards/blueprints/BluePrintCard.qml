import QtQuick
import Fernhallow

/// The card of one blueprint: its picture, on whose back is the bonus, and the button for the next action.
Rectangle {
    id: card

    required property string modelData
    readonly property real inner: width - 20

    signal claimed(Item picture)

    height: lines.height + 20
    radius: 24
    color: Theme.inset

    BluePrintView { id: view; bluePrintId: card.modelData; onClaimed: card.claimed(front) }
    Localized { id: name; key: card.modelData }
    Localized { id: bonus; key: "blueprints.bonus"; parameters: view.bonus }
    Localized { id: trade; key: product.producerNameKey }
    Localized { id: assembleWord; key: "blueprints.assemble" }
    Localized { id: finishWord; key: "blueprints.finish" }
    Localized { id: claimWord; key: "blueprints.claim" }
    Localized { id: partsWord; key: "blueprints.parts"; parameters: [view.foundParts.length, view.partCount] }
    Localized { id: boostWord; key: "blueprints.boost"; parameters: view.bonus }
    ProducerProduct { id: product; producerType: view.producerType }

    Column {
        id: lines

        x: 10
        y: 10
        spacing: 6

        Pressable {
            width: card.inner
            height: width
            give: 0.97
            onClicked: view.turn()

            TurningCard {
                id: sides

                anchors.fill: parent
                settled: view.settled
                wanted: view.showBack ? 1 : 0

                BluePrintPicture {
                    id: front

                    anchors.fill: parent
                    visible: sides.face === 0
                    view: view

                    FillBar {
                        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 6 }
                        height: 28
                        visible: view.phase === BluePrintView.Assembling
                        value: view.progress
                        text: view.timeLeft
                    }
                }
                Rectangle {
                    anchors.fill: parent
                    visible: sides.face === 1
                    radius: Theme.innerCorner
                    color: Theme.blueprint

                    Column {
                        anchors.centerIn: parent
                        width: parent.width - 20
                        spacing: 4

                        Icon { anchors.horizontalCenter: parent.horizontalCenter; name: product.icon; size: 48 }
                        TitleText {
                            width: parent.width
                            horizontalAlignment: Text.AlignHCenter
                            text: trade.text
                            font.pixelSize: Theme.largeText
                            color: Theme.lightText
                        }
                        PopupText {
                            visible: view.bonus.length > 0
                            text: bonus.text
                            font.pixelSize: Theme.smallText
                            strong: true
                            color: Theme.lightText
                        }
                    }
                }
            }
        }
        PopupText {
            width: card.inner
            height: 46
            text: name.text
            font.pixelSize: 18
            lineHeight: 1
            strong: true
        }
        Item {
            width: card.inner
            height: 56

            Chip {
                anchors.centerIn: parent
                visible: view.phase === BluePrintView.Collecting
                color: Theme.groove
                icon: "blueprint"
                text: partsWord.text
            }
            Chip {
                anchors.centerIn: parent
                visible: view.phase === BluePrintView.Claimed && view.bonus.length > 0
                color: Theme.panel
                icon: "glory"
                text: boostWord.text
            }
            ActionButton {
                anchors.fill: parent
                visible: view.phase === BluePrintView.Complete
                text: assembleWord.text
                onClicked: view.assemble()
            }
            ActionButton {
                anchors.fill: parent
                visible: view.phase === BluePrintView.Assembling
                text: finishWord.text
                tint: Theme.diamonds
                onClicked: view.pay()
            }
            ActionButton {
                anchors.fill: parent
                visible: view.phase === BluePrintView.Assembled
                text: claimWord.text
                gives: true
                onClicked: view.claim()
            }
        }
    }
}
