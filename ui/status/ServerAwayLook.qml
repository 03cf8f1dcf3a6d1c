import Fernhallow

/// The screen while the server that the player shares with friends does not answer. It disappears when the server
/// answers again.
StatusLook {
    id: look

    property string server

    signal playOwnKingdom

    picture: "../../content/pictures/status-gate.svg"
    title: heading.text
    text: words.text

    Localized { id: heading; key: "status.serverAway" }
    Localized { id: words; key: "status.serverAway.text"; parameters: [look.server] }

    ActionButton {
        width: parent.width
        text: own.text
        tint: Theme.workers
        onClicked: look.playOwnKingdom()

        Localized { id: own; key: "status.serverAway.ownKingdom" }
    }
}
