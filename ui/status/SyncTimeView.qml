import QtQuick
import Fernhallow

/// The screen while the game waits for the server's time. It appears after a moment, so that it does not flicker when
/// the server answers at once.
StatusView {
    id: look

    property bool waiting: true
    property bool late: false

    shown: waiting && late
    picture: "waiting-clock"
    title: heading.text
    text: words.text
    onWaitingChanged: late = false

    Timer { interval: 700; running: look.waiting; onTriggered: look.late = true }
    Localized { id: heading; key: "status.syncTime" }
    Localized { id: words; key: "status.syncTime.text" }
}
