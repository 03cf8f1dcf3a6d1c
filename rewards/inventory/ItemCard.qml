import QtQuick
import Fernhallow

/// A power-up with what it does. How many the player has stands in the corner, or what one costs.
Pressable {
    id: card

    property alias type: item.type

    readonly property string text: name.text
    readonly property bool roomy: height > 100

    implicitHeight: 92
    give: 0.97
    enabled: block.interactable && item.usable
    onClicked: item.use()

    InventoryItem { id: item }
    NamedBlockableButton { id: block; blockableID: item.blockableID }
    Localized { id: name; key: item.nameKey }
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
    Icon { id: sign; x: 12; y: card.roomy ? (card.height - size) / 2 : 12; name: item.icon; size: card.roomy ? 76 : 52 }
    BodyText {
        anchors { left: sign.right; leftMargin: 12; right: stock.left; rightMargin: 8; verticalCenter: stock.verticalCenter }
        text: name.text
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.smallText
        strong: true
    }
    BodyText {
        id: words

        anchors { left: sign.right; leftMargin: 12; right: parent.right; rightMargin: 12 }
        y: 42
        height: card.height - y - 8
        verticalAlignment: Text.AlignTop
        text: description.text
        wrapMode: Text.Wrap
        fontSizeMode: Text.Fit
        minimumPixelSize: Theme.smallText
        font.pixelSize: card.roomy ? 18 : Theme.smallText
        color: Theme.softText
    }
    Rectangle {
        id: stock

        anchors { right: parent.right; top: parent.top; margins: 8 }
        width: Math.max(height, label.width + 20)
        height: 32
        radius: height / 2
        color: item.amount ? Theme.money : Theme.panel
        border { color: item.amount ? Theme.money : Theme.border; width: Theme.line }

        Row {
            id: label

            anchors.centerIn: parent
            spacing: 4

            Icon { name: item.amount ? "" : "diamond"; visible: !item.amount; size: 22 }
            BodyText {
                height: 22
                text: item.amount || item.costs
                font.pixelSize: 18
                strong: true
                color: item.amount ? Theme.text : Theme.softText
                onTextChanged: hop.restart()
            }
        }
        Bounce { id: hop; target: stock }
    }
}
