import QtQuick
import Fernhallow

/// The panel of a place in town: a sign, its name and a line about it. What it contains lies beside that, or below.
/// So do its helpers, while they are shown.
DetailsPanel {
    id: panel

    property alias icon: sign.name
    property alias title: name.text
    property alias description: words.text
    default property alias more: slot.data
    property alias helpers: helperRow.data
    property bool helped: false
    readonly property bool wide: parent.width > 640
    readonly property real inner: (wide ? 620 : parent.width) - 2 * Theme.margin
    readonly property bool helpedAside: helped && parent.width > 1150

    signal closed

    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
    width: content.width + 2 * Theme.margin
    height: content.height + 2 * (wide ? 24 : Theme.margin)

    Grid {
        id: content

        anchors.centerIn: parent
        columns: panel.helpedAside ? 2 : 1
        spacing: 20
        verticalItemAlignment: Grid.AlignVCenter

        Grid {
            width: panel.inner
            columns: panel.wide ? 2 : 1
            spacing: 20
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
        Row { id: helperRow; visible: panel.helped; spacing: 12 }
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
