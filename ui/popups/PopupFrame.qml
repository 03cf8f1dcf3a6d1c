import QtQuick
import QtQuick.Layouts
import Fernhallow

/// The sheet that every popup lies on. It springs up in the middle and dims the game behind it.
/// Popups stand in the units of an InterfaceCanvas. What is too long for the screen scrolls between title and buttons.
Item {
    id: frame

    required property QtObject popup
    property alias title: heading.text
    /// The icon on the medal at the upper edge.
    property alias icon: sign.name
    property color tint: Theme.money
    /// Whether a touch anywhere closes the popup, because it asks for no decision.
    property bool casual: false
    property real widest: 520
    default property alias content: body.data
    property alias buttons: buttonRow.data

    /// Whether this is a phone in landscape. The sheet is then wider, and its medal is in the corner.
    readonly property bool low: height < 600
    readonly property real margin: low || width < 560 ? 20 : Theme.margin
    /// The height that the content may have without scrolling.
    readonly property real room: height - 2 * Theme.gap - sheet.rise - list.y - sheet.foot
    property real presence: popup.shown ? 1 : 0

    anchors.fill: parent

    Behavior on presence {
        SequentialAnimation {
            NumberAnimation { duration: Theme.calm; easing.type: frame.popup.shown ? Easing.OutBack : Easing.InCubic }
            ScriptAction { script: if (frame.popup.shown) frame.popup.finishInAnimation(); else frame.popup.Destruct() }
        }
    }

    SoundClipPlayer { id: opening; clip: "popup-open"; playWhenEnabled: false }
    SoundClipPlayer { id: closing; clip: "popup-close"; playWhenEnabled: false }
    Connections {
        target: frame.popup

        function onShownChanged() { (frame.popup.shown ? opening : closing).play() }
    }

    Rectangle {
        anchors.fill: parent
        visible: opacity > 0
        opacity: frame.presence
        color: Theme.veil

        // It keeps the second touch of a double tap from the game, also while the popup vanishes.
        PressArea { anchors.fill: parent; takesWheel: true }
        PressArea { anchors.fill: parent; enabled: frame.casual; onTapped: frame.popup.close() }
    }
    Panel {
        id: sheet

        readonly property real rise: frame.low ? 8 : medal.visible ? medal.height / 2 : 0
        readonly property real foot: frame.margin + (buttonRow.implicitHeight ? buttonRow.implicitHeight + 16 : 0)

        anchors { centerIn: parent; verticalCenterOffset: rise / 2 }
        enabled: frame.popup.shown
        width: Math.min(Math.max(frame.widest, frame.low ? 640 : 0), frame.width - 2 * Theme.gap)
        height: list.y + list.height + foot
        visible: opacity > 0
        opacity: frame.presence
        scale: 0.8 + 0.2 * frame.presence

        PressArea { anchors.fill: parent; enabled: frame.casual; onTapped: frame.popup.close() }
        Rectangle {
            id: medal

            x: frame.low ? -10 : (parent.width - width) / 2
            y: frame.low ? -14 : -height / 2
            width: frame.low ? 76 : 92
            height: width
            radius: width / 2
            visible: sign.name
            color: Theme.panel
            border { color: Theme.border; width: Theme.line }

            Rectangle {
                anchors { fill: parent; margins: 8 }
                radius: height / 2
                color: Qt.tint(frame.tint, Qt.alpha(Theme.panel, 0.35))

                Icon { id: sign; anchors.centerIn: parent; size: Math.round(medal.width * 0.6) }
            }
        }
        TitleText {
            id: heading

            x: frame.low ? 72 : frame.margin
            y: frame.low ? 12 : sheet.rise ? sheet.rise + 10 : frame.margin
            width: parent.width - 2 * x
            horizontalAlignment: Text.AlignHCenter
        }
        Flickable {
            id: list

            y: heading.y + (heading.text ? heading.height + (frame.low ? 8 : 16) : 0)
            width: parent.width
            height: Math.min(body.height, frame.room)
            contentHeight: body.height
            interactive: contentHeight > height
            boundsBehavior: Flickable.StopAtBounds
            clip: interactive

            PressArea { anchors.fill: parent; enabled: frame.casual; onTapped: frame.popup.close() }
            Column {
                id: body

                x: frame.margin
                width: list.width - 2 * x
                spacing: Theme.gap
            }
            ScrollHint { list: list; inset: 2 * Theme.line }
        }
        RowLayout {
            id: buttonRow

            x: frame.margin
            y: list.y + list.height + 16
            width: parent.width - 2 * x
            spacing: Theme.gap
        }
        CircleButton {
            anchors { right: parent.right; top: parent.top; topMargin: -10; rightMargin: -8 }
            icon: "close"
            width: 48
            height: 48
            onClicked: frame.popup.close()
        }
    }
}
