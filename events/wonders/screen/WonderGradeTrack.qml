import QtQuick
import Fernhallow

/// A season's grades in a row, each with the material that it needs. A tap on one lists its rewards.
ListView {
    id: track

    required property SelectedSeason season
    /// When not all markers fit, half a marker is visible at the edge, to show that the row can be scrolled.
    readonly property real step: width / (width / count >= 64 ? count : Math.floor(width / 72) + 0.5)

    implicitHeight: 100
    model: season.thresholds
    orientation: ListView.Horizontal
    clip: true
    boundsBehavior: Flickable.StopAtBounds
    currentIndex: season.grade
    highlightRangeMode: ListView.ApplyRange
    preferredHighlightBegin: Math.floor(width / step / 2) * step
    preferredHighlightEnd: preferredHighlightBegin + step
    highlightMoveDuration: season.settled ? Theme.calm : 0

    delegate: Item {
        id: marker

        required property int index
        required property string modelData
        readonly property bool active: index === track.season.grade
        readonly property bool passed: index < track.season.grade

        width: track.step
        height: track.height

        Rectangle {
            x: marker.index === 0 ? parent.width / 2 : 0
            y: dot.y + (dot.height - height) / 2
            width: (marker.index === track.count - 1 ? parent.width / 2 : parent.width) - x
            height: 8
            color: Theme.groove

            Rectangle {
                width: marker.passed ? parent.width : marker.active ? marker.width / 2 - parent.x : 0
                height: parent.height
                color: Theme.yes
            }
        }
        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            y: marker.active ? 0 : 8
            name: "gift"
            size: marker.active ? 40 : 30
            opacity: marker.passed ? 0.35 : 1
        }
        Icon { x: parent.width / 2 + 10; visible: marker.active; name: "info"; size: 22 }
        Medal {
            id: dot

            anchors.horizontalCenter: parent.horizontalCenter
            y: 40
            width: 38
            height: 38
            text: marker.index
            tint: marker.active ? Theme.money : marker.passed ? Theme.yes : Theme.idle
        }
        BodyText {
            anchors { horizontalCenter: parent.horizontalCenter; top: dot.bottom }
            text: marker.modelData
            font.pixelSize: Theme.smallText
            strong: true
            color: marker.active ? Theme.text : Theme.softText
        }
        Pressable {
            readonly property string text: "grade " + marker.index

            anchors.fill: parent
            onClicked: track.season.showRewards(marker.index)
        }
    }
}
