import QtQuick
import Fernhallow
import Fernhallow.Devtools

/// The page of the tester that has this title.
DevPage {
    id: page

    TesterPanel { id: panel; title: page.title }

    DevNote { text: panel.status }
    Flow {
        id: fields

        width: parent.width
        spacing: buttons.spacing
        visible: panel.fields.length > 0

        Repeater {
            model: panel.fields
            Column {
                id: field

                required property int index
                required property var modelData

                width: modelData.long ? fields.width : buttons.cellWidth

                DevNote { text: field.modelData.name }
                InputField {
                    width: parent.width
                    height: Theme.touch
                    textSize: 18
                    maximumLength: 32767
                    echoMode: field.modelData.secret ? TextInput.Password : TextInput.Normal
                    text: panel.texts[field.index]
                    onTextChanged: panel.type(field.index, text)
                }
            }
        }
    }
    DevGrid {
        id: buttons

        enabled: !panel.busy

        Repeater {
            model: panel.buttons
            DevButton {
                required property string modelData

                width: buttons.cellWidth
                text: modelData
                onClicked: panel.press(text)
            }
        }
    }

    aside: DevOutput {
        anchors.fill: parent
        text: panel.output
        tint: [Theme.border, Theme.yes, Theme.money, Theme.warning][panel.outcome]
    }
}
