import Fernhallow

/// Only a newer version of the game can go on.
StatusLook {
    id: look

    /// Otherwise the player gets the new version where the old one came from.
    property bool inStore: true

    signal upgrade

    picture: "../../content/pictures/status-parcel.svg"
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
