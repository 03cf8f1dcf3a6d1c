import QtQuick
import Fernhallow

/// Covers the game while its scenes change, and shows the progress.
Item {
    /// Whether it blocks all input to the game behind it.
    readonly property bool down: loading.changingScene || loading.blocksInput

    anchors.fill: parent

    LoadingScreenViewModel { id: loading }

    PressArea { anchors.fill: parent; visible: parent.down; takesWheel: true }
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

        // The picture is not bound to the visibility of the sheet, for it would then be loaded twice.
        onVisibleChanged: if (!visible) sight.name = ""

        RandomImageSwitcher {
            sprites: ["wagon", "boat"]
            onImageChanged: sight.name = "travel-" + image
        }
        Localized { id: words; key: "loading.onTheWay" }

        CountryPicture { id: sight }
        Panel {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 18 }
            width: 480
            height: 106

            TitleText { id: title; anchors.horizontalCenter: parent.horizontalCenter; y: 10; text: words.text }
            ThreeDots { anchors { left: title.right; baseline: title.baseline } font.pixelSize: Theme.title; strong: true }
            FillBar {
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 18 }
                height: 24
                // While scenes load, no animation goes on: the bar would stay where it was before.
                eases: false
                value: loading.progress
                text: loading.progressText
            }
        }
    }
}
