import QtQuick
import Fernhallow

/// A power-up with its description, and the number that the player has or the price.
Pressable {
    id: card

    property alias type: item.type

    readonly property string text: name.text

    implicitHeight: 112
    give: 0.97
    enabled: block.interactable && item.usable
    onClicked: item.use()

    InventoryItem { id: item }
    DiamondCostsButton { id: payment; displayOnly: true; costs: item.costs }
    NamedBlockableButton { id: block; blockableID: item.blockableID }
    Localized { id: name; key: item.nameKey }
    Localized { id: place; key: "item.atTownHall" }
    Localized { id: description; key: item.descriptionKey; parameters: item.descriptionParameters }

    Rectangle {
        anchors { fill: parent; topMargin: 5; bottomMargin: -5 }
        radius: Theme.innerCorner
        color: Theme.groove
    }
    Rectangle {
        anchors.fill: parent
        radius: Theme.innerCorner
        color: card.hovered ? Theme.chip : Theme.inset

        Behavior on color { ColorAnimation { duration: Theme.quick } }
    }
    Icon { id: sign; x: 12; anchors.verticalCenter: parent.verticalCenter; name: item.icon; size: 76; opacity: card.strength }
    Column {
        anchors { left: sign.right; leftMargin: 12; right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }

        BodyText {
            width: parent.width
            text: name.text
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Theme.smallText
            strong: true
        }
        Row {
            id: stock

            spacing: 4

            Icon { name: item.amount ? "bag" : "diamond"; size: 24 }
            BodyText {
                height: 26
                text: item.amount ? item.amount + "×" : item.costs
                strong: true
                color: payment.affordable ? Theme.text : Theme.deepWarning
                onTextChanged: hop.restart()
            }
            BodyText { visible: item.atTownHall; height: 26; leftPadding: 6; text: place.text; font.pixelSize: 18; color: Theme.softText }
        }
        BodyText {
            width: parent.width
            height: card.height - 70
            verticalAlignment: Text.AlignTop
            text: description.text
            wrapMode: Text.Wrap
            fontSizeMode: Text.Fit
            minimumPixelSize: Theme.smallText
            font.pixelSize: 18
            color: Theme.softText
        }
    }
    Bounce { id: hop; target: stock }
}
