import QtQuick
import Fernhallow

/// Covers the game while it checks whether another device has saved.
Item {
    readonly property bool covering: sync.checking
    readonly property bool waitsForTime: sync.waitsForTime
    readonly property bool takenOver: sync.takenOver

    ResumeStatus { id: sync }

    PlayedElsewhereLook { shown: sync.takenOver; onGoOnHere: sync.goOnHere() }

    Rectangle {
        anchors.fill: parent
        color: Theme.veil
        visible: sync.checking

        PressArea { anchors.fill: parent; takesWheel: true }
        Rectangle {
            anchors.centerIn: parent
            width: 96
            height: 96
            radius: height / 2
            color: Theme.panel
            border { width: Theme.line; color: Theme.border }

            Icon {
                anchors.centerIn: parent
                name: "hourglass"
                size: 52

                SequentialAnimation on rotation {
                    running: sync.checking
                    loops: Animation.Infinite

                    PauseAnimation { duration: 500 }
                    NumberAnimation { from: 0; to: 180; duration: Theme.calm; easing.type: Easing.InOutQuad }
                }
            }
        }
    }
}
