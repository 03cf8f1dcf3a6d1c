import Fernhallow

/// A step of the start has failed.
StatusLook {
    id: look

    signal tryAgain

    picture: "../../content/pictures/status-cart.svg"
    title: heading.text
    text: words.text

    Localized { id: heading; key: "status.tryAgain" }
    Localized { id: words; key: "status.tryAgain.text" }

    ActionButton {
        width: parent.width
        text: again.text
        onClicked: look.tryAgain()

        Localized { id: again; key: "status.tryAgain.button" }
    }
}
