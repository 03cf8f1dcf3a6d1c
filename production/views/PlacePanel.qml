import QtQuick
import Fernhallow

/// The panel of a place in town: a sign, its name and a line about it. What it contains lies beside that, or below.
DetailsPanel {
    id: panel

    property alias icon: sign.name
    property alias title: name.text
    property alias description: words.text
    default property alias more: slot.data
    readonly property bool wide: parent.width > 640
    readonly property real inner: width - 2 * Theme.margin

    signal closed

    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
    width: wide ? 620 : parent.width
    height: content.height + 2 * (wide ? 24 : Theme.margin)

    Grid {
        id: content

        anchors.centerIn: parent
        columns: panel.wide ? 2 : 1
        columnSpacing: 20
        rowSpacing: 20
        verticalItemAlignment: Grid.AlignVCenter

        Row {
            width: panel.wide ? panel.inner - slot.width - 20 : panel.inner
            spacing: 16

            Rectangle {
                anchors.verticalCenter: parent.verticalCenter
                width: 84
                height: 84
                radius: Theme.innerCorner
                color: Theme.inset

                Icon { id: sign; anchors.centerIn: parent; size: 56 }
            }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - 100 - (panel.wide ? 0 : 44)

                TitleText { id: name; width: parent.width }
                BodyText { id: words; width: parent.width; wrapMode: Text.WordWrap; color: Theme.softText }
            }
        }
        Row { id: slot; spacing: 10 }
    }
    CircleButton {
        anchors { right: parent.right; top: parent.top; margins: 22 }
        visible: !panel.wide
        width: 44
        height: 44
        tint: Theme.chip
        icon: "close"
        onClicked: panel.closed()
    }
}
