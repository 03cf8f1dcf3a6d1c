import QtQuick
import Fernhallow

/// The text style for names and headings. A text that is too long is shrunk, not cut off.
Text {
    font.family: Theme.titleFont
    font.pixelSize: Theme.title
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Theme.smallText
    color: Theme.text
    textFormat: Text.PlainText
}
