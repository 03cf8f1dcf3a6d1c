import QtQuick
import Fernhallow

/// How much a package holds, and the power-ups that come with it.
Column {
    id: contents

    required property ShopElement element

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 5

        Icon { name: contents.element.icon; size: 28 }
        BodyText { height: 28; text: contents.element.amount; font.pixelSize: Theme.largeText; strong: true }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        topPadding: 4
        spacing: 5

        Repeater {
            model: contents.element.bonusItems

            Row {
                required property var modelData

                spacing: 1

                Icon { name: parent.modelData.icon; size: 26 }
                BodyText { height: 26; text: parent.modelData.count; font.pixelSize: Theme.smallText; strong: true }
            }
        }
    }
}
