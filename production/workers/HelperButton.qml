import Fernhallow

/// The button of a manager or power-up: a portrait, a name, and the remaining uses of today or the price.
ActionButton {
    id: button

    /// The remaining uses as text; empty when they are not limited.
    property string count
    /// The price in diamonds; 0 when it is free.
    property int costs: 0

    icon: costs ? "diamond" : ""
    price: costs || (count ? count + "×" : "")
    tint: Theme.workers
    affordable: payment.affordable

    DiamondCostsButton { id: payment; displayOnly: true; costs: button.costs }
}
