import Fernhallow

/// The server does not answer. It goes by itself when it does again.
StatusLook {
    picture: "../../content/pictures/status-repair.svg"
    title: heading.text
    text: words.text

    Localized { id: heading; key: "status.maintenance" }
    Localized { id: words; key: "status.maintenance.text" }
}
