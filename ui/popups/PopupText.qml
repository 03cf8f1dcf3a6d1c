import QtQuick
import Fernhallow

/// What a popup has to say.
BodyText {
    width: parent ? parent.width : 0
    horizontalAlignment: Text.AlignHCenter
    wrapMode: Text.Wrap
    lineHeight: 1.1
}
