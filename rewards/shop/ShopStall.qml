import QtQuick
import Fernhallow

/// The sheet of the shop: the player's stocks, the tabs, and the packages of the selected tab.
Panel {
    id: stall

    /// A ViewKind.
    property int tab
    readonly property bool narrow: width < 760
    readonly property bool low: height < 600
    readonly property real side: narrow ? 16 : Theme.margin
    readonly property var tabs: [
        { kind: ViewKind.ShopInventoryTab, icon: "bag", key: "shop.tab.items", page: items },
        { kind: ViewKind.ShopDiamandsTab, icon: "diamond", key: "shop.tab.diamonds", page: diamonds },
        { kind: ViewKind.ShopPremiumTab, icon: "crown", key: "shop.tab.premium", page: premium },
        { kind: ViewKind.ShopDailyBonusTab, icon: "gift", key: "shop.tab.cards", page: cards }
    ]

    signal chosen(int kind)
    signal closed

    onTabChanged: list.contentY = 0
    NumberAnimation on scale { from: 0.88; to: 1; duration: Theme.calm; easing.type: Easing.OutBack }

    ShopLink { id: shop }
    VIPInfoButton { id: ladder }
    CouponRedeemButton { id: coupons }
    Localized { id: heading; key: "shop.title" }
    Localized { id: notice; key: "shop.trial.notice" }
    Localized { id: couponWord; key: "coupon.title" }

    Awning { id: awning; x: -6; width: parent.width + 12; height: stall.low ? 44 : 54 }
    Chip {
        anchors.horizontalCenter: parent.horizontalCenter
        y: stall.low ? 4 : 10
        visible: shop.trial
        text: notice.text
        color: Theme.panel
        border { color: Theme.beam; width: Theme.line }
    }
    Item {
        id: head

        x: stall.side
        y: awning.height + (stall.low ? 8 : 16)
        width: parent.width - 2 * x
        height: stall.narrow ? 110 : 50

        TitleText { width: (stall.narrow ? stock.x : vip.x) - 16; height: 50; verticalAlignment: Text.AlignVCenter; text: heading.text; font.pixelSize: 36 }
        Pressable {
            id: vip

            readonly property string text: bar.text

            x: stall.narrow ? 0 : stock.x - width - 28
            y: stall.narrow ? 60 : 0
            width: stall.narrow ? parent.width : 290
            height: 50
            give: 0.97
            enabled: block.interactable
            onClicked: ladder.open()

            GlobalBlockableButton { id: block; blockableID: GlobalBlockableID.VIPInfoShopButton }
            VIPProgressBar { id: bar; anchors { fill: parent; rightMargin: 28 } }
            Icon { anchors { right: parent.right; bottom: parent.bottom; bottomMargin: 2 } name: "arrow-right"; size: 24; opacity: 0.6 }
        }
        StockPill { id: stock; x: close.x - width - 14; y: 3; stock: CurrencyDisplay.Diamonds; icon: "diamond"; position: ScreenPositionKey.TownDiamondsAmountIcon }
        CircleButton { id: close; anchors.right: parent.right; width: 48; height: 48; tint: Theme.chip; icon: "close"; onClicked: stall.closed() }
    }
    Row {
        id: tabRow

        anchors { left: head.left; top: head.bottom; topMargin: stall.low ? 8 : 14 }
        spacing: stall.narrow ? 6 : 10

        Repeater {
            model: stall.tabs

            ChoiceTab {
                id: leaf

                required property var modelData

                width: text ? implicitWidth : 54
                icon: modelData.icon
                text: chosen || !stall.narrow ? word.text : ""
                chosen: stall.tab === modelData.kind
                onClicked: stall.chosen(modelData.kind)

                Localized { id: word; key: leaf.modelData.key }
            }
        }
    }
    ChoiceTab {
        anchors { right: head.right; top: tabRow.top }
        visible: coupons.available
        width: text ? implicitWidth : 54
        icon: "coupon"
        text: stall.width < 900 ? "" : couponWord.text
        onClicked: coupons.open()
    }
    Flickable {
        id: list

        anchors { left: parent.left; right: parent.right; top: tabRow.bottom; bottom: parent.bottom; margins: 8; topMargin: stall.low ? 2 : 8; bottomMargin: 10 }
        contentHeight: page.y + page.height + 10
        interactive: contentHeight > height
        boundsBehavior: Flickable.StopAtBounds
        clip: true

        Loader {
            id: page

            x: stall.side - 8
            y: stall.low ? 0 : 8
            width: list.width - 2 * x
            sourceComponent: stall.tabs.find(each => each.kind === stall.tab).page
        }
        ScrollHint { list: list; inset: 2 * Theme.line }
    }

    component Shelf: ShopShelf { room: page.width; space: list.height - 110; lowestTile: stall.low ? 284 : 306 }
    component Page: Column {
        property alias key: words.key
        property alias parameters: words.parameters
        default property alias wares: wares.data

        spacing: Theme.gap

        Localized { id: words }
        Column { id: wares; width: parent.width; spacing: Theme.gap }
        PopupText { topPadding: 8; text: words.text; color: Theme.softText }
    }

    Component {
        id: items

        Page {
            key: "shop.about.items"

            Grid {
                topPadding: 6
                columns: stall.narrow ? 1 : 2
                spacing: 16

                Repeater {
                    model: [InventoryItemType.RetrainWorkers, InventoryItemType.TownTimeWarp, InventoryItemType.EventfulDays, InventoryItemType.RegionTimeWarp]

                    ItemCard {
                        required property int modelData

                        type: modelData
                        width: stall.narrow ? page.width : (page.width - 16) / 2
                        height: stall.narrow || stall.low ? 112 : 128
                    }
                }
            }
        }
    }
    Component {
        id: diamonds

        Page { key: "shop.about.diamonds"; Shelf { paymentType: PaymentType.DiamondPack } }
    }
    Component {
        id: premium

        Page {
            key: "shop.about.premium"

            PremiumTimer { id: timer }
            Chip { anchors.horizontalCenter: parent.horizontalCenter; visible: timer.running; icon: "crown"; text: timer.text }
            ShopPicture { visible: timer.endless; width: parent.width; height: 200; name: visible ? "premium-forever" : "" }
            Shelf { paymentType: PaymentType.PremiumTime }
        }
    }
    Component {
        id: cards

        Page {
            key: "shop.about.cards"

            DailyBonusNotification { id: presents }
            Localized { id: place; key: "shop.about.cards.owned" }
            PopupText { visible: presents.owned; text: place.text; strong: true }
            Shelf { paymentType: PaymentType.DailyBonusCard }
        }
    }
}
