import QtQuick
import Fernhallow

/// The tiles of one kind of package, in as many rows as the width asks for. The best offer has the widest tile.
Column {
    id: shelf

    property alias paymentType: shop.paymentType
    property real room
    /// The height that all tiles have together without scrolling.
    property real space
    property real lowestTile
    readonly property real tileHeight: Math.max(lowestTile, Math.min(420, space / rows - spacing))
    readonly property int count: shop.packages.length
    /// The additional width of the best offer, as a share of a tile.
    readonly property real extra: 0.6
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
            readonly property var packages: shop.packages.slice(index * shelf.columns, (index + 1) * shelf.columns)
            readonly property real shares: packages.length + (packages.includes(shop.bestOffer) ? shelf.extra : 0)

            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap

            Repeater {
                model: row.packages

                ShopTile {
                    required property int modelData

                    width: Math.min(240, (shelf.room - (row.packages.length - 1) * Theme.gap) / row.shares) * (bestOffer ? 1 + shelf.extra : 1)
                    height: shelf.tileHeight
                    paymentPackage: modelData
                    bestOffer: modelData === shop.bestOffer
                }
            }
        }
    }
}
