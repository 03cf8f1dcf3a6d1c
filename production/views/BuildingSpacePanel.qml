import QtQuick
import Fernhallow

/// A plot on which a producer can be built.
Item {
    id: place

    /// This button has refused a purchase.
    signal moneyMissing(Item button)

    ProducerBuildingSpaceDetailsViewHandler {
        id: details

        onEntered: panel.enter()
        onMoneyMissing: place.moneyMissing(build)
    }
    Localized { id: name; key: details.nameKey }
    Localized { id: plotWord; key: "producer.plot" }
    Localized { id: buildWord; key: "producer.build" }

    PlacePanel {
        id: panel

        shown: details.displayed
        icon: "hammer"
        title: name.text
        description: plotWord.text
        onClosed: details.close()

        ActionButton {
            id: build

            width: panel.wide ? 180 : panel.inner
            text: buildWord.text
            icon: "money"
            price: details.price
            affordable: details.affordable
            enabled: block.interactable
            onClicked: details.build()

            TownBlockableButton { id: block; blockableID: TownBlockableID.BuildProducerButton }
        }
    }
}
