import QtQuick
import Fernhallow

PopupFrame {
    popup: TranslatedListPopupViewModel { id: list }
    casual: true
    icon: "hammer"
    title: heading.text

    Localized { id: heading; key: "popup." + list.reason + ".title" }
    Localized { id: message; key: "popup." + list.reason + ".text" }

    PopupText { text: message.text }
    Repeater {
        model: list.entryTexts

        Rectangle {
            id: row

            required property string modelData

            width: parent ? parent.width : 0
            height: 52
            radius: Theme.innerCorner
            color: Theme.inset

            Localized { id: name; key: row.modelData }

            BodyText {
                anchors { fill: parent; margins: Theme.gap }
                horizontalAlignment: Text.AlignHCenter
                fontSizeMode: Text.HorizontalFit
                strong: true
                text: name.text
            }
        }
    }
}
