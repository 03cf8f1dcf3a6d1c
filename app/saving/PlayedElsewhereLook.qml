import Fernhallow

/// Another device has taken the kingdom over while this one was left open. The player decides where to go on.
StatusLook {
    id: look

    signal goOnHere

    picture: "../../content/pictures/status-bridge.svg"
    title: heading.text
    text: words.text

    Localized { id: heading; key: "status.playedElsewhere" }
    Localized { id: words; key: "status.playedElsewhere.text" }

    ActionButton {
        width: parent.width
        text: here.text
        onClicked: look.goOnHere()

        Localized { id: here; key: "status.playedElsewhere.here" }
    }
}
