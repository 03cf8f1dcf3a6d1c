import Fernhallow

/// Goes on with the kingdom of this device, while that on the server of somebody else cannot be reached.
ActionButton {
    width: parent.width
    text: words.text
    tint: Theme.workers

    Localized { id: words; key: "status.serverAway.ownKingdom" }
}
