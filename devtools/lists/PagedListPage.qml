import QtQuick
import Fernhallow
import Fernhallow.Devtools

/// A paged list whose source is slow and never ends.
PagedList {
    id: page

    property alias secondsToLoad: numbers.secondsToLoad
    property alias rowsOfAPage: numbers.loadBufferSize

    // The page's close button stands in the corner.
    anchors { fill: parent; margins: Theme.margin; rightMargin: 96 }
    list: numbers
    // All rows have the height of the highest card.
    delegate: Item {
        id: row

        required property var value

        objectName: "ITEM " + value.name
        width: page.width - Theme.gap
        height: 84

        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width
            height: 64 + row.value.heightOffset
            radius: Theme.innerCorner
            color: row.value.color

            BodyText { anchors.centerIn: parent; text: row.value.name }
        }
    }

    AsyncScrollerItemLoader { id: numbers }
}
