import QtQuick
import Fernhallow

/// Covers the game while its scenes change, and shows the progress.
Item {
    /// Whether it blocks all input to the game behind it.
    readonly property bool down: loading.changingScene || loading.blocksInput

    anchors.fill: parent

    LoadingScreen { id: loading }

    MouseArea {
        anchors.fill: parent
        visible: parent.down
        hoverEnabled: true
        onWheel: wheel => wheel.accepted = true
    }
    Rectangle {
        id: sheet

        anchors.fill: parent
        opacity: 0
        visible: opacity > 0
        color: Theme.ground

        states: State {
            when: loading.changingScene
            PropertyChanges { target: sheet; opacity: 1 }
        }
        transitions: Transition {
            to: ""

            SequentialAnimation {
                // The pause gives the new scene time to draw its first frame.
                PauseAnimation { duration: Theme.quick }
                NumberAnimation { property: "opacity"; duration: Theme.quick }
            }
        }

        RandomImageSwitcher { id: sight; sprites: ["hamlet", "parcel", "clock"] }
        Localized { id: words; key: "loading.onTheWay" }

        Image {
            width: parent.width
            height: 240
            y: Math.min(0, parent.height * 0.3 - height)
            source: "../../content/pictures/status-forest.svg"
            fillMode: Image.TileHorizontally
        }
        Image {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: sign.top; bottomMargin: Theme.gap }
            width: 420
            height: 280
            sourceSize.width: 840
            fillMode: Image.PreserveAspectFit
            source: sight.image ? "../../content/pictures/status-" + sight.image + ".svg" : ""
        }
        Panel {
            id: sign

            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height / 2 + 100
            width: 440
            height: 112

            TitleText { id: title; anchors.horizontalCenter: parent.horizontalCenter; y: 12; text: words.text }
            ThreeDots { anchors { left: title.right; baseline: title.baseline } font.pixelSize: Theme.title; strong: true }
            FillBar {
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 20 }
                height: 24
                value: loading.progress
                eases: false
                text: loading.progressText
            }
        }
    }
}
