import QtQuick
import Fernhallow

Item {
    anchors.fill: parent

    View { type: ViewKind.ChatTab }
    ChatTabLook {}
}
