import QtQuick
import Fernhallow

/// The text style for everything except titles: sentences, labels and, with `strong`, numbers.
Text {
    property bool strong: false

    font.family: strong ? Theme.strongFont : Theme.textFont
    font.pixelSize: Theme.normalText
    font.bold: strong
    color: Theme.text
    textFormat: Text.PlainText
    verticalAlignment: Text.AlignVCenter
}
