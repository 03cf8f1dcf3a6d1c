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
    GeneralSceneLoaderButton { id: mapOnTop; sceneNames: [GeneralSceneName.RegionView, GeneralSceneName.MainRegion] }
    ObservedSample { id: sample }

    BodyText { text: size.text; strong: true }
    DevNote { text: "Opening this page saves the game." }
    DevButton { text: "Load the map's scenes"; onClicked: map.navigateToScene() }
    DevButton { text: "Load them on top"; onClicked: mapOnTop.navigateToScene() }
    DevButton { text: "Restart"; onClicked: restarter.restart() }
    DevNote { text: "A component that was notified " + sample.notifications + " times" }
    DevButton { text: "Observe"; onClicked: sample.observe() }
    DevButton { text: "Notify"; onClicked: sample.press() }
    DevButton { text: "Stop observing"; onClicked: sample.stopObserving() }
}
