import QtQuick
import Fernhallow

/// Shows a short animation of a ring wherever the player taps.
Item {
    id: canvas

    TapCircleCanvasViewModel { onTapped: place => ring.createObject(canvas, { x: place.x, y: place.y }) }

    Component {
        id: ring

        Item {
            id: circle

            Rectangle {
                id: line

                anchors.centerIn: parent
                width: 84
                height: width
                radius: width / 2
                color: "transparent"
                border { width: 5; color: Theme.lightText }
            }
            ParallelAnimation {
                running: true
                onFinished: circle.destroy()

                NumberAnimation { target: line; property: "scale"; from: 0.2; to: 1; duration: Theme.calm; easing.type: Easing.OutCubic }
                NumberAnimation { target: line; property: "opacity"; from: 0.9; to: 0; duration: Theme.calm; easing.type: Easing.InQuad }
            }
        }
    }
}
