import Fernhallow

PopupFrame {
    id: frame

    readonly property string scope: after.warp.wholeRegion ? "region" : "town"

    popup: AfterTimeWarpPopup { id: after; onCollected: if (!warp.wholeRegion) gains.collect() }
    icon: after.warp.wholeRegion ? "warp-region" : "warp"
    tint: Theme.workers
    title: heading.text

    Localized { id: heading; key: "popup.aftertimewarp.title" }
    Localized { id: place; key: after.warp.place + (after.warp.wholeRegion ? ".in" : "") }
    Localized { id: words; key: "popup.aftertimewarp." + frame.scope + ".description"; parameters: [place.text] }
    Localized { id: earnings; key: "popup.aftertimewarp." + frame.scope + ".earnings"; parameters: [after.warp.towns] }
    Localized { id: collect; key: "popup.collect" }

    PopupText { text: words.text }
    PopupText { text: earnings.text; color: Theme.softText }
    EarnedGains { id: gains; money: after.warp.money; glory: after.warp.glory }
    buttons: PopupButton { text: collect.text; tint: Theme.money; onClicked: after.close() }
}
