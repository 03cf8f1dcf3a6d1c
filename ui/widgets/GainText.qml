import QtQuick
import Fernhallow

/// A number over the world, readable on any ground.
BodyText {
    id: gain

    strong: true
    font.pixelSize: 30
    color: "#fff4c4"
    style: Text.Outline
    styleColor: Theme.text

    Text {
        y: 2
        z: -1
        text: gain.text
        font: gain.font
        color: Theme.text
        style: Text.Outline
        styleColor: Theme.text
    }
}
