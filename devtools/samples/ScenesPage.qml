import QtQuick
import Fernhallow
import Fernhallow.Devtools

DevPage {
    title: "Scenes"

    SaveOnLoad {}
    ScreenSizeChecker { id: size }
    RestartButton { id: restarter }
    GeneralSceneLoaderButton {
        id: map

        sceneNames: [GeneralSceneName.RegionView, GeneralSceneName.MainRegion]
        loadAdditionaly: false
    }

    BodyText { text: size.text; strong: true }
    DevNote { text: "Opening this page saves the game." }
    DevButton { text: "Load the map's scenes"; onClicked: map.navigateToScene() }
    DevButton { text: "Restart"; onClicked: restarter.restart() }
}
