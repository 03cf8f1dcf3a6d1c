import QtQuick
import Fernhallow.Devtools

DevPage {
    title: "Loading screens"

    DevButton { text: "Show one for ten seconds"; onClicked: loading.demonstrate() }

    aside: Item {
        anchors.fill: parent

        Loading { id: loading; archetypes: ["MeadowLoadingScreen.qml", "NightLoadingScreen.qml"] }
    }
}
