import QtQuick
import Fernhallow

/// The amount in a package, and its additional power-ups.
Column {
    id: contents

    required property ShopElement element
    /// There is room for the names of the power-ups.
    property bool named: false

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 5

        Icon { name: contents.element.icon; size: 28 }
        BodyText { height: 28; text: contents.element.amount; font.pixelSize: Theme.largeText; strong: true }
    }
    Grid {
        anchors.horizontalCenter: parent.horizontalCenter
        topPadding: 4
        columns: contents.named ? 1 : contents.element.bonusItems.length
        spacing: contents.named ? 0 : 5

        Repeater {
            model: contents.element.bonusItems

            Row {
                id: item

                required property var modelData

                spacing: contents.named ? 6 : 1

                Localized { id: name; key: contents.named ? item.modelData.nameKey : "" }

                Icon { name: item.modelData.icon; size: 26 }
                BodyText { height: 26; text: item.modelData.count + (contents.named ? " × " + name.text : ""); font.pixelSize: Theme.smallText; strong: true }
            }
        }
    }
}
