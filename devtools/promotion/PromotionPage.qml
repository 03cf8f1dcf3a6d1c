import QtQuick
import Fernhallow
import Fernhallow.Devtools

DevPage {
    title: "News and promotion"

    PromotionSamples { id: samples }

    DevButton { text: "The maker's news page"; onClicked: samples.showNewsPage() }
    DevButton { text: "Forget hidden news"; onClicked: samples.forgetHiddenNews() }
    DevButton { text: "Rating prompt"; onClicked: samples.showRating() }
    DevButton { text: "Promotion"; onClicked: samples.showPromotion() }
    ToggleSwitch { width: Math.min(460, parent.width); icon: "play"; text: "Other games are installed"; on: samples.appsInstalled; onClicked: samples.toggleAppsInstalled() }
}
