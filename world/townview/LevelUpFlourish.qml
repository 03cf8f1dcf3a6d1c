import QtQuick
import Fernhallow

/// The animation of a new town level: its number appears over the town for a moment, among flying stars.
Item {
    id: flourish

    function celebrate(newLevel) {
        medal.text = newLevel
        show.restart()
        fanfare.play()
    }

    opacity: 0
    visible: opacity > 0

    SoundClipPlayer { id: fanfare; clip: "level-up"; playWhenEnabled: false }

    Repeater {
        model: 12

        Icon {
            required property int index
            readonly property real turn: index * Math.PI / 6
            readonly property real reach: 60 + (70 + 26 * (index % 3)) * burst.share

            x: reach * Math.cos(turn) - size / 2
            y: reach * Math.sin(turn) - size / 2
            rotation: 120 * burst.share
            name: "spark"
            size: 26 + 8 * (index % 3)
        }
    }
    Medal {
        id: medal

        anchors.centerIn: parent
        width: 132
        height: 132
    }
    QtObject {
        id: burst

        property real share: 0
    }
    ParallelAnimation {
        id: show

        NumberAnimation { target: burst; property: "share"; from: 0; to: 1; duration: 900; easing.type: Easing.OutCubic }
        NumberAnimation { target: medal; property: "scale"; from: 0.3; to: 1; duration: Theme.calm; easing.type: Easing.OutBack }
        SequentialAnimation {
            NumberAnimation { target: flourish; property: "opacity"; from: 0; to: 1; duration: Theme.quick }
            PauseAnimation { duration: 900 }
            NumberAnimation { target: flourish; property: "opacity"; to: 0; duration: Theme.calm }
        }
    }
}
