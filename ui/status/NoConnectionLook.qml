import Fernhallow

/// The screen while the device has no network. It disappears when there is one again.
StatusLook {
    picture: "../../content/pictures/status-bridge.svg"
    pathAt: 0.62
    title: heading.text
    text: words.text

    Localized { id: heading; key: "status.noConnection" }
    Localized { id: words; key: "status.noConnection.text" }
}
