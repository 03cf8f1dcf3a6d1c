import QtQuick
import Fernhallow
import Fernhallow.Devtools

DevPage {
    title: "Terminal"

    Terminal { id: terminal }

    InputField { id: input; width: parent.width; text: "help"; onAccepted: terminal.execute(text) }
    DevButton { text: "Execute"; onClicked: terminal.execute(input.text) }
    DevButton { text: "Show or hide"; hint: "F1"; onClicked: terminal.toggle() }

    aside: DevOutput { anchors.fill: parent; visible: terminal.isShowing; text: terminal.text }
}
