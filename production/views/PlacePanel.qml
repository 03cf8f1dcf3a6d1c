import QtQuick
import Fernhallow

/// The panel of a place in town: an icon, its name and a line of text. Its children lie beside or below these, and so
/// do its helpers while they are shown. With helpers, phones show only the name, so that the town stays visible.
DetailsPanel {
    id: panel

    property alias icon: sign.name
    property alias title: name.text
    property alias description: words.text
    default property alias more: slot.data
    property alias helpers: helperRow.data
    property bool helped: false
    readonly property bool wide: parent.width > 640
    readonly property bool low: parent.height < 520
    readonly property bool brief: helped && (low || !wide)
    readonly property bool helpedAside: helped && (low || parent.width > 1150)
    readonly property real inner: low && helped ? parent.width - helperRow.width - 20 - 2 * Theme.margin : (wide ? 620 : parent.width) - 2 * Theme.margin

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
            columns: panel.wide || panel.brief ? 2 : 1
            spacing: 20
            verticalItemAlignment: Grid.AlignVCenter

            Row {
                width: panel.wide || panel.brief ? panel.inner - slot.width - 20 - (panel.wide ? 0 : 40) : panel.inner
                spacing: 16

                Rectangle {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: !panel.brief
                    width: 84
                    height: 84
                    radius: Theme.innerCorner
                    color: Theme.inset

                    Icon { id: sign; anchors.centerIn: parent; size: 56 }
                }
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - (panel.brief ? 0 : panel.wide ? 100 : 144)

                    TitleText { id: name; width: parent.width }
                    BodyText { id: words; visible: !panel.brief; width: parent.width; wrapMode: Text.WordWrap; color: Theme.softText }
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
