import QtQuick
import Fernhallow
import Fernhallow.Devtools

/// A button for every cheat that has one, and the keys of the others.
Column {
    width: parent.width
    spacing: 8

    HideInNonCheatBuild {}
    SideMainMenuCheatHandler { id: cheats }

    DevGrid {
        id: grid

        narrowest: 200

        Repeater {
            model: cheats.buttons
            DevButton {
                required property var modelData

                width: grid.cellWidth
                text: modelData.label
                hint: modelData.key
                onClicked: cheats.press(text)
            }
        }
    }
    DevNote { text: "More keys: 1 to 9 give money, R takes all away, X blocks everything, Y gives wonder points." }
}
