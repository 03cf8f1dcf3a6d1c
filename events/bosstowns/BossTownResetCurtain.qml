import QtQuick
import Fernhallow

/// The run of the open boss town is over: clouds cover the town while it becomes a wild place again, and tell why.
Item {
    id: curtain

    property real cover: 0

    BossTownReseter { onResetting: story.restart() }
    BossTownViewModel { id: boss }
    Localized { id: message; key: boss.resetKey }

    Item {
        anchors.fill: parent
        visible: curtain.cover > 0

        MouseArea { anchors.fill: parent; hoverEnabled: true; onWheel: wheel => wheel.accepted = true }
        Repeater {
            model: 24
            Rectangle {
                required property int index
                readonly property real girth: Math.max(curtain.width, curtain.height) * 0.36

                width: girth
                height: girth
                radius: girth / 2
                x: curtain.width * (index % 6) / 5 - girth / 2
                y: curtain.height * Math.floor(index / 6) / 3 - girth / 2 + (index % 2) * girth * 0.2
                scale: Math.max(0, Math.min(1, curtain.cover * 1.6 - (index * 7 % 24) / 40))
                color: Qt.darker(Theme.panel, 1 + index % 3 * 0.025)
            }
        }
        Column {
            anchors.centerIn: parent
            width: Math.min(parent.width - 48, 520)
            spacing: 18
            scale: curtain.cover
            opacity: curtain.cover

            Icon { anchors.horizontalCenter: parent.horizontalCenter; name: boss.icon; size: 128 }
            BodyText {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
                text: message.text
                font.pixelSize: Theme.largeText
                strong: true
            }
        }
    }
    SequentialAnimation {
        id: story

        NumberAnimation { target: curtain; property: "cover"; to: 1; duration: 900; easing.type: Easing.OutQuad }
        PauseAnimation { duration: 2800 }
        NumberAnimation { target: curtain; property: "cover"; to: 0; duration: 600; easing.type: Easing.InQuad }
    }
}
