import QtQuick
import Fernhallow
import Fernhallow.Devtools

Item {
    PemrickCameraMove { id: mover; forward: Qt.vector3d(0, -0.454, -0.891) }

    Diorama { anchors.fill: parent; sky: Theme.sky; multisampled: false; target: mover.position }
    DevPage {
        title: "Keyboard camera"

        DevNote { text: "The arrow keys move the camera over the ground." }
    }
}
