import Fernhallow

/// Only a newer version of the game can go on.
StatusLook {
    id: look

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

        Localized { id: store; key: "status.pleaseUpgrade.button" }
    }
}
