import QtQuick
import Fernhallow

/// A bubble with a short text that disappears after a moment.
Panel {
    id: bubble

    property alias text: words.text

    function show() { life.restart() }
    function say(text) {
        words.text = text
        show()
    }

    width: Math.min(words.implicitWidth + 2 * Theme.margin, parent.width - 2 * Theme.gap)
    height: words.height + 24
    catchesTouches: false
    opacity: 0
    visible: opacity > 0

    BodyText {
        id: words

        anchors.centerIn: parent
        width: Math.min(implicitWidth, bubble.parent.width - 2 * Theme.gap - 2 * Theme.margin)
        wrapMode: Text.Wrap
        horizontalAlignment: Text.AlignHCenter
        strong: true
    }
    SequentialAnimation {
        id: life

        ParallelAnimation {
            NumberAnimation { target: bubble; property: "opacity"; to: 1; duration: Theme.quick }
            NumberAnimation { target: bubble; property: "scale"; from: 0.8; to: 1; duration: Theme.calm; easing.type: Easing.OutBack }
        }
        PauseAnimation { duration: 2200 }
        NumberAnimation { target: bubble; property: "opacity"; to: 0; duration: Theme.calm }
    }
}
