import QtQuick
import Fernhallow
import Fernhallow.Devtools

/// A button for every cheat that has one, and the keys of the others.
Flickable {
    id: list

    readonly property int columns: Math.max(1, Math.floor(width / 190))

    contentHeight: content.height
    boundsBehavior: Flickable.StopAtBounds
    clip: true

    SideMainMenuCheatHandler { id: cheats }

    Flow {
        id: content

        width: list.width
        spacing: 8

        Repeater {
            model: cheats.buttons
            DevButton {
                required property var modelData

                width: Math.floor((list.width + content.spacing) / list.columns) - content.spacing
                text: modelData.label
                hint: modelData.key
                onClicked: cheats.press(text)
            }
        }
        BodyText {
            width: list.width
            text: "More keys: 1 to 9 give money, R takes all away, X blocks everything, Y gives wonder points."
            font.pixelSize: Theme.smallText
            color: Theme.softText
            wrapMode: Text.Wrap
        }
    }
}
