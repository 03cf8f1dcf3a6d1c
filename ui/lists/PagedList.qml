import QtQuick
import Fernhallow

/// Shows a VerticalAsyncScroller. Only the rows in sight exist, and they are reused: a `delegate` declares
/// `required property var value` and keeps no state of its own. The rows have one height: with different ones Qt can lay
/// the list out without end, which freezes the game.
Item {
    id: paged

    required property VerticalAsyncScroller list
    property alias delegate: view.delegate
    property alias spacing: view.spacing
    /// The list begins at the lower edge.
    property bool growsUp: false
    property alias emptyText: emptiness.text
    property alias emptyIcon: symbol.name

    Binding {
        target: paged.list
        property: "offset"
        value: paged.growsUp ? view.originY + view.contentHeight - view.height - view.contentY : view.contentY - view.originY
    }
    Connections {
        target: paged.list

        function onRedrawn() { view.cancelFlick(); view.positionViewAtBeginning() }
    }
    ListView {
        id: view

        anchors.fill: parent
        model: paged.list.rows
        verticalLayoutDirection: paged.growsUp ? ListView.BottomToTop : ListView.TopToBottom
        spacing: 5
        currentIndex: -1
        reuseItems: true
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        footer: Item {
            width: view.width
            height: 32

            ThreeDots {
                anchors.centerIn: parent
                visible: !paged.list.ended && !paged.list.loading
                font.pixelSize: Theme.title
                strong: true
                color: Theme.softText
            }
        }
    }
    ScrollHint { list: view }
    ThreeDots {
        anchors.centerIn: parent
        visible: paged.list.loading
        font.pixelSize: 2 * Theme.title
        strong: true
        color: Theme.softText
    }
    Column {
        anchors.centerIn: parent
        width: parent.width - 2 * Theme.margin
        visible: paged.list.empty
        spacing: Theme.gap

        Icon {
            id: symbol

            anchors.horizontalCenter: parent.horizontalCenter
            // A low list has room for the text alone
            visible: name && paged.height > size + Theme.gap + emptiness.height
            size: 96
            opacity: 0.6
        }
        PopupText { id: emptiness; color: Theme.softText }
    }
}
