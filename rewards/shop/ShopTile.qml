import QtQuick
import Fernhallow

/// A package on a shelf of the shop. A tap turns it over; its button buys it.
TurningCard {
    id: tile

    property alias paymentPackage: element.paymentPackage
    /// False only shows the package, without its button and its VIP points.
    property bool interactable: true
    property bool bestOffer: false
    readonly property string name: element.name
    readonly property bool diamonds: element.type === PaymentType.DiamondPack
    readonly property color tint: diamonds ? Theme.diamonds : element.type === PaymentType.PremiumTime ? Theme.money : Theme.glory

    function turn() { wanted = 1 - wanted }

    settled: element.settled
    implicitWidth: 176
    implicitHeight: interactable ? 316 : 228

    ShopElement { id: element }
    Localized { id: bestWord; key: "shop.ribbon.best" }
    Localized { id: vipPoints; key: "shop.vipPoints"; parameters: [element.vipPoints] }
    Localized { id: vipLevel; key: "shop.vipLevel"; parameters: [element.vipLevelReached] }

    Rectangle { anchors { fill: parent; topMargin: 5; bottomMargin: -5 } radius: 20; color: Theme.groove }
    Rectangle {
        anchors.fill: parent
        radius: 20
        color: Theme.inset
        border { color: tile.bestOffer ? Theme.money : Theme.border; width: tile.bestOffer ? 3 : Theme.line }
    }
    Pressable { width: parent.width; height: window.height + 102; onClicked: tile.turn() }

    Item {
        anchors { fill: parent; margins: 8 }
        visible: tile.face === 0

        Rectangle {
            id: window

            width: parent.width
            height: tile.height - Math.max(62, contents.height) - (tile.interactable ? 132 : 44)
            radius: 14
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.tint(Theme.panel, Qt.alpha(tile.tint, 0.55)) }
                GradientStop { position: 1; color: Qt.tint(Theme.panel, Qt.alpha(tile.tint, 0.2)) }
            }

            ShopPicture { anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter } width: parent.width - 8; height: parent.height - 8; name: element.picture }
            Icon { anchors { right: parent.right; bottom: parent.bottom; margins: 5 } name: "refresh"; size: 18; opacity: 0.45 }
            Tag { x: 4; y: parent.height - height - 4; visible: tile.diamonds && text; text: element.discount; color: Theme.deepYes }
        }
        Tag {
            anchors.horizontalCenter: parent.horizontalCenter
            y: -17
            visible: text && tile.interactable
            text: tile.bestOffer ? bestWord.text : element.ribbon
            color: Theme.deepWarning
        }
        Column {
            y: window.height + 3
            width: parent.width

            TitleText { width: parent.width; height: 29; text: element.name; font.pixelSize: 21; horizontalAlignment: Text.AlignHCenter; verticalAlignment: Text.AlignVCenter }
            PackageContents { id: contents; width: parent.width; element: element; named: tile.bestOffer }
        }
    }
    Column {
        x: 12
        y: 14
        width: parent.width - 2 * x
        visible: tile.face === 1
        spacing: 6

        TitleText { width: parent.width; text: element.name; font.pixelSize: 21; horizontalAlignment: Text.AlignHCenter }
        PopupText { width: parent.width; height: window.height + 24; text: element.info.trim(); font.pixelSize: 17; fontSizeMode: Text.Fit; minimumPixelSize: Theme.smallText }
        Note { visible: tile.diamonds && element.bonus; text: included.text; color: Theme.deepYes }
        Localized { id: included; key: "shop.bonusIncluded"; parameters: [element.bonus] }
    }
    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 10 }
        visible: tile.interactable
        spacing: 5

        Note { text: element.vipLevelReached && tile.face === 0 ? vipLevel.text : vipPoints.text; color: element.vipLevelReached ? Theme.deepYes : Theme.softText }
        ActionButton { width: parent.width; height: 56; text: element.price; onClicked: element.purchase() }
    }

    component Note: BodyText {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.smallText
        strong: true
    }
    component Tag: Rectangle {
        property alias text: words.text

        width: words.implicitWidth + 18
        height: 26
        radius: height / 2
        border { color: Theme.panel; width: Theme.line }

        BodyText { id: words; anchors.centerIn: parent; font.pixelSize: Theme.smallText; strong: true; color: Theme.lightText }
    }
}
