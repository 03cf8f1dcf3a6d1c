import QtQuick
import Fernhallow

/// A name or a heading. Shrinks rather than being cut off.
Text {
    font.family: Theme.titleFont
    font.pixelSize: Theme.title
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Theme.smallText
    color: Theme.text
    textFormat: Text.PlainText
}
