import QtQuick
import Fernhallow

/// Falls over the game while its scenes change, and tells how far that is.
Item {
    anchors.fill: parent
    visible: loading.changingScene || loading.blocksInput

    LoadingScreen { id: loading }

    MouseArea {
        anchors.fill: parent
        hoverEnabled: true
        onWheel: wheel => wheel.accepted = true
    }
    Rectangle {
        anchors.fill: parent
        visible: loading.changingScene
        color: Theme.ground

        FillBar {
            anchors.centerIn: parent
            width: Math.min(420, parent.width - 2 * Theme.margin)
            height: 28
            value: loading.progress
            text: loading.progressText
        }
    }
}
