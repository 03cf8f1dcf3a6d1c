import QtQuick
import Fernhallow

/// Lies over a text that the player needs elsewhere. A tap copies it, for a finger cannot select it.
Pressable {
    id: area

    property string text

    onClicked: {
        selection.selectAll()
        selection.copy()
        done.show()
    }

    Localized { id: word; key: "account.copied" }
    // QML reaches the clipboard only through a text field.
    TextEdit { id: selection; visible: false; text: area.text }
    HintBubble { id: done; anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter } text: word.text }
}
