import Fernhallow

/// The screen while the server does not answer. It disappears when the server answers again.
StatusView {
    property bool playing: false

    picture: "waiting-mill"
    title: heading.text
    text: playing ? words.text + " " + advice.text : words.text

    Localized { id: heading; key: "status.maintenance" }
    Localized { id: words; key: "status.maintenance.text" }
    Localized { id: advice; key: "status.keepOpen" }
}
