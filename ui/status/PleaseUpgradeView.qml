import Fernhallow

/// The screen that asks for a newer version of the game, without which it cannot continue.
StatusView {
    id: look

    /// Whether the game is in a store. Otherwise the text refers to the source of the old version.
    property bool inStore: true

    signal upgrade

    picture: "waiting-parcel"
    title: heading.text
    text: words.text

    Localized { id: heading; key: "status.pleaseUpgrade" }
    Localized { id: words; key: "status.pleaseUpgrade.text" }

    ActionButton {
        width: parent.width
        text: store.text
        onClicked: look.upgrade()

        Localized { id: store; key: look.inStore ? "status.pleaseUpgrade.button" : "status.wrongCredentials.close" }
    }
}
