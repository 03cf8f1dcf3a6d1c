import QtQuick
import Fernhallow

Item {
    anchors.fill: parent

    Splashscreen { loadInitDelay: 1 }

    Text {
        anchors.centerIn: parent
        text: "Fernhallow"
        color: "#5b4230"
        font { family: "Leckerli One"; pixelSize: Math.min(parent.width, parent.height) / 6 }
    }
}
