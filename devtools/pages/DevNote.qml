import QtQuick
import Fernhallow

/// A heading or a remark in the column of a developer's page.
BodyText {
    width: parent.width
    visible: text
    font.pixelSize: Theme.smallText
    color: Theme.softText
    wrapMode: Text.Wrap
}
