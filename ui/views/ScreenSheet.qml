import QtQuick
import Fernhallow

/// The sheet of a full-screen menu. What is too long for the screen scrolls. A touch beside it closes the menu, as the
/// back key does.
Item {
    id: screen

    required property View view
    property alias title: heading.text
    property real widest: 460
    /// Items beside the title.
    property alias aside: aside.data
    default property alias content: body.data
    /// The height that the content may have without scrolling.
    readonly property real room: canvas.height - 32 - list.y - panel.side

    anchors.fill: parent
    onVisibleChanged: if (visible) entrance.restart()

    BackActionRegistrar { onBack: screen.view.Back() }
    SoundClipPlayer { clip: "popup-open" }

    Rectangle {
        anchors.fill: parent
        color: Theme.veil

        PressArea { anchors.fill: parent; takesWheel: true; onTapped: screen.view.Back() }
    }
    InterfaceCanvas {
        id: canvas

        Panel {
            id: panel

            readonly property real side: canvas.width < 700 ? 20 : Theme.margin

            anchors.centerIn: parent
            width: Math.min(screen.widest, canvas.width - 32)
            height: Math.min(list.y + body.height + side, canvas.height - 32)

            TitleText {
                id: heading

                anchors { left: parent.left; leftMargin: panel.side; right: aside.left; rightMargin: Theme.gap; verticalCenter: close.verticalCenter }
            }
            Row {
                id: aside

                anchors { right: close.left; rightMargin: 16; verticalCenter: close.verticalCenter }
                spacing: Theme.gap
            }
            CircleButton {
                id: close

                anchors { right: parent.right; top: parent.top; margins: 20 }
                width: 48
                height: 48
                tint: Theme.chip
                icon: "close"
                onClicked: screen.view.Back()
            }
            Flickable {
                id: list

                y: 84
                width: parent.width
                height: parent.height - y - 4
                contentHeight: body.height + panel.side - 4
                interactive: contentHeight > height
                boundsBehavior: Flickable.StopAtBounds
                clip: interactive

                Column {
                    id: body

                    x: panel.side
                    width: parent.width - 2 * x
                    spacing: 14
                }
                ScrollHint { list: list; inset: 20 }
            }
            NumberAnimation on scale { id: entrance; from: 0.85; to: 1; duration: Theme.calm; easing.type: Easing.OutBack }
        }
    }
}
