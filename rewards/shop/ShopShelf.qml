import QtQuick
import Fernhallow

/// The tiles of one kind of package, in as many rows as the width asks for.
Grid {
    id: shelf

    property alias paymentType: shop.paymentType
    property real room
    property real tileHeight
    readonly property int count: shop.packages.length
    readonly property int fitting: Math.max(2, Math.floor((room + columnSpacing) / (156 + columnSpacing)))

    anchors.horizontalCenter: parent.horizontalCenter
    // Rows of equal length: six tiles stand three and three, not five and one.
    columns: Math.max(1, Math.ceil(count / Math.max(1, Math.ceil(count / fitting))))
    columnSpacing: Theme.gap
    rowSpacing: 26
    topPadding: 12

    UIShop { id: shop }

    Repeater {
        model: shop.packages

        ShopTile {
            required property int modelData

            width: Math.min(240, (shelf.room - (shelf.columns - 1) * shelf.columnSpacing) / shelf.columns)
            height: shelf.tileHeight
            paymentPackage: modelData
            bestOffer: modelData === shop.bestOffer
        }
    }
}
