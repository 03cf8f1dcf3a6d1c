import QtQuick
import Fernhallow

/// A plot on which a producer can be built.
Item {
    id: place

    readonly property bool wide: width > 640

    signal missing(string text)

    ProducerBuildingSpaceDetailsViewHandler {
        id: details

        onEntered: panel.enter()
        onMoneyMissing: amount => { moneyHint.parameters = [amount]; place.missing(moneyHint.text) }
    }
    Localized { id: name; key: details.nameKey }
    Localized { id: plotWord; key: "producer.plot" }
    Localized { id: buildWord; key: "producer.build" }
    Localized { id: moneyHint; key: "hint.moneyMissing" }

    DetailsPanel {
        id: panel

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        shown: details.displayed
        width: place.wide ? 620 : parent.width
        height: content.height + 2 * (place.wide ? 24 : Theme.margin)

        Grid {
            id: content

            readonly property real inner: panel.width - 2 * Theme.margin

            anchors.centerIn: parent
            columns: place.wide ? 2 : 1
            columnSpacing: 20
            rowSpacing: 20
            verticalItemAlignment: Grid.AlignVCenter

            Row {
                width: place.wide ? content.inner - build.width - 20 : content.inner
                spacing: 16

                Rectangle {
                    width: 84
                    height: 84
                    radius: Theme.innerCorner
                    color: Theme.inset

                    Icon { anchors.centerIn: parent; name: "hammer"; size: 56 }
                }
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - 100 - (place.wide ? 0 : 44)

                    TitleText { width: parent.width; text: name.text }
                    BodyText { text: plotWord.text; color: Theme.softText }
                }
            }
            ActionButton {
                id: build

                width: place.wide ? 180 : content.inner
                text: buildWord.text
                icon: "money"
                price: details.price
                affordable: details.affordable
                enabled: block.interactable
                onClicked: details.build()

                TownBlockableButton { id: block; blockableID: TownBlockableID.BuildProducerButton }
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
}
