import Fernhallow

/// The screen while the device has no network. It disappears when there is one again.
StatusView {
    id: look

    property bool offersOwnKingdom: false
    property bool playing: false

    signal playOwnKingdom

    picture: "waiting-bridge"
    title: heading.text
    text: playing ? words.text + " " + advice.text : words.text
    hasButtons: offersOwnKingdom

    Localized { id: heading; key: "status.noConnection" }
    Localized { id: words; key: "status.noConnection.text" }
    Localized { id: advice; key: "status.keepOpen" }

    OwnKingdomButton { onClicked: look.playOwnKingdom() }
}
