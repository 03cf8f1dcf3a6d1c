import Fernhallow

/// Somebody or something that helps a town: a portrait, a name, and how often it helps today or what it costs.
ActionButton {
    /// Empty when there is nothing to count.
    property string count
    /// Diamonds; 0 when there is nothing to pay.
    property int costs: 0

    icon: costs ? "diamond" : ""
    price: costs || (count ? count + "×" : "")
    tint: Theme.workers
}
