import QtQuick
import QtQuick.Layouts
import Fernhallow

/// The sheet that every popup lies on. It springs up in the middle and dims the game behind it.
/// On small windows it gets narrower first, then smaller as a whole.
Item {
    id: frame

    required property QtObject popup
    property alias title: heading.text
    /// On the medal at the upper edge.
    property alias icon: sign.name
    property color tint: Theme.money
    /// Nothing is to be decided: a touch anywhere closes it.
    property bool casual: false
    property real widest: 520
    default property alias content: body.data
    property alias buttons: buttonRow.data

    readonly property real margin: width < 420 ? 18 : Theme.margin
    property real presence: popup.shown ? 1 : 0

    anchors.fill: parent
    enabled: popup.shown

    Behavior on presence {
        SequentialAnimation {
            NumberAnimation { duration: Theme.calm; easing.type: frame.popup.shown ? Easing.OutBack : Easing.InCubic }
            ScriptAction { script: if (!frame.popup.shown) frame.popup.Destruct() }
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

        MouseArea {
            anchors.fill: parent
            hoverEnabled: true
            onClicked: if (frame.casual) frame.popup.close()
            onWheel: wheel => wheel.accepted = true
        }
    }
    Panel {
        id: sheet

        readonly property real rise: medal.visible ? medal.height / 2 : 0

        anchors { centerIn: parent; verticalCenterOffset: rise / 2 }
        width: Math.min(frame.widest, frame.width - 2 * Theme.gap)
        height: lines.y + lines.height + frame.margin
        visible: opacity > 0
        opacity: frame.presence
        scale: Math.min(1, (frame.height - 2 * Theme.gap) / (height + rise)) * (0.8 + 0.2 * frame.presence)

        MouseArea {
            anchors.fill: parent
            enabled: frame.casual
            onClicked: frame.popup.close()
        }
        Rectangle {
            id: medal

            anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.top }
            width: 92
            height: 92
            radius: 46
            visible: sign.name
            color: Theme.panel
            border { color: Theme.border; width: Theme.line }

            Rectangle {
                anchors { fill: parent; margins: 8 }
                radius: height / 2
                color: Qt.lighter(frame.tint, 1.25)

                Icon { id: sign; anchors.centerIn: parent; size: 56 }
            }
        }
        Column {
            id: lines

            x: frame.margin
            y: sheet.rise ? sheet.rise + 10 : frame.margin
            width: parent.width - 2 * x
            spacing: 16

            TitleText {
                id: heading

                width: parent.width
                visible: text
                horizontalAlignment: Text.AlignHCenter
            }
            Column {
                id: body

                width: parent.width
                spacing: Theme.gap
            }
            RowLayout {
                id: buttonRow

                width: parent.width
                visible: children.length
                spacing: Theme.gap
            }
        }
        CircleButton {
            anchors { right: parent.right; top: parent.top; margins: -10 }
            icon: "close"
            width: 48
            height: 48
            onClicked: frame.popup.close()
        }
    }
}
