import QtQuick
import Fernhallow

/// A number over the world, readable on any ground.
BodyText {
    strong: true
    font.pixelSize: 30
    color: "#fff4c4"
    style: Text.Outline
    styleColor: Theme.text
}
