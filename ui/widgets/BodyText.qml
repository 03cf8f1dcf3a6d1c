import QtQuick
import Fernhallow

/// Everything that is no title: sentences, labels and, with `strong`, numbers.
Text {
    property bool strong: false

    font.family: strong ? Theme.strongFont : Theme.textFont
    font.pixelSize: Theme.normalText
    font.bold: strong
    color: Theme.text
    textFormat: Text.PlainText
    verticalAlignment: Text.AlignVCenter
}
