import QtQuick
import Fernhallow
import Fernhallow.Devtools

PopupFrame {
    popup: StandInPopup { id: standIn; overOthers: true }
    title: standIn.title

    PopupText { text: standIn.text }
    Repeater {
        model: standIn.choices
        ActionButton {
            required property string modelData

            width: parent ? parent.width : 0
            text: modelData
            onClicked: standIn.choose(modelData)
        }
    }
}
