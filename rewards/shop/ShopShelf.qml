import QtQuick
import Fernhallow

/// The tiles of one kind of package, in as many rows as the width asks for.
Column {
    id: shelf

    property alias paymentType: shop.paymentType
    property real room
    property real tileHeight
    readonly property int count: shop.packages.length
    readonly property int fitting: Math.max(2, Math.floor((room + Theme.gap) / (156 + Theme.gap)))
    readonly property int rows: Math.max(1, Math.ceil(count / fitting))
    // Rows of equal length: six tiles stand three and three, not five and one.
    readonly property int columns: Math.ceil(count / rows)

    anchors.horizontalCenter: parent.horizontalCenter
    spacing: 26
    topPadding: 12

    UIShop { id: shop }

    Repeater {
        model: shelf.count ? shelf.rows : 0

        Row {
            id: row

            required property int index

            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap

            Repeater {
                model: shop.packages.slice(row.index * shelf.columns, (row.index + 1) * shelf.columns)

                ShopTile {
                    required property int modelData

                    width: Math.min(240, (shelf.room + Theme.gap) / shelf.columns - Theme.gap)
                    height: shelf.tileHeight
                    paymentPackage: modelData
                    bestOffer: modelData === shop.bestOffer
                }
            }
        }
    }
}
