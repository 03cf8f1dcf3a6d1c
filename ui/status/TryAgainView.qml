import Fernhallow

/// A step of the start has failed.
StatusView {
    id: look

    /// The data folder, when the cause is that it cannot be written.
    property string unwritableFolder

    signal tryAgain

    picture: "waiting-wheel"
    title: heading.text
    text: words.text

    Localized { id: heading; key: look.unwritableFolder ? "status.unwritable" : "status.tryAgain" }
    Localized {
        id: words

        key: look.unwritableFolder ? "status.unwritable.text" : "status.tryAgain.text"
        parameters: [look.unwritableFolder]
    }

    ActionButton {
        width: parent.width
        text: again.text
        onClicked: look.tryAgain()

        Localized { id: again; key: "status.tryAgain.button" }
    }
}
