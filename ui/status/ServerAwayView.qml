import Fernhallow

/// The screen while the player cannot play on the server that is shared with friends. It says what is wrong with the
/// server, and disappears when the player is in.
StatusView {
    id: look

    property string server
    /// The end of the key of the text with the reason. The last one stays while the screen fades out.
    property string trouble
    property string lastTrouble: "silent"

    signal playOwnKingdom

    onTroubleChanged: if (trouble) lastTrouble = trouble
    picture: "waiting-gate"
    title: heading.text
    text: words.text + " " + hope.text

    Localized { id: heading; key: look.lastTrouble === "silent" ? "status.serverAway" : "status.serverRefuses" }
    Localized { id: words; key: "status.serverAway." + look.lastTrouble; parameters: [look.server] }
    Localized { id: hope; key: "status.serverAway.text" }

    OwnKingdomButton { onClicked: look.playOwnKingdom() }
}
