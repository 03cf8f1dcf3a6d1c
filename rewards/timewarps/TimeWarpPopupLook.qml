import Fernhallow

PowerUpPopupFrame {
    popup: TimeWarpPopup {
        id: time

        usageType: warp.wholeRegion ? UsageType.RegionTimeWarp : UsageType.TownTimeWarp
    }
    icon: time.warp.wholeRegion ? "warp-region" : "warp"
    tint: Theme.workers
    title: heading.text
    message: words.text
    trackingId: "TimeWarpPopupTrackingID"
    deed: start.text

    Localized { id: heading; key: "popup.timewarp.title" }
    Localized { id: place; key: time.warp.place + (time.warp.wholeRegion ? ".throughout" : "") }
    Localized {
        id: words

        key: time.warp.wholeRegion ? "popup.timewarp.region.description" : "popup.timewarp.01"
        parameters: [time.warp.hours, place.text]
    }
    Localized {
        id: earnings

        key: time.warp.wholeRegion ? "popup.timewarp.region.earnings" : "popup.timewarp.02"
        parameters: [time.warp.towns]
    }
    Localized { id: start; key: "popup.timewarp.start" }

    PopupText { text: earnings.text; color: Theme.softText }
    EarnedGains { money: time.warp.money; glory: time.warp.glory }
}
