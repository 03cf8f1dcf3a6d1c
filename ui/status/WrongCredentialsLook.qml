import Fernhallow

/// The server refuses the account of this device.
StatusLook {
    id: look

    /// While a new account is made, nothing can be chosen.
    property bool busy: false

    signal newAccount
    signal closeApp

    picture: "../../content/pictures/status-gate.svg"
    title: heading.text
    text: words.text

    Localized { id: heading; key: "status.wrongCredentials" }
    Localized { id: words; key: "status.wrongCredentials.text" }

    ActionButton {
        width: parent.width
        enabled: !look.busy
        text: close.text
        onClicked: look.closeApp()

        Localized { id: close; key: "status.wrongCredentials.close" }
    }
    ActionButton {
        width: parent.width
        enabled: !look.busy
        tint: Theme.warning
        text: anew.text
        onClicked: look.newAccount()

        Localized { id: anew; key: "status.wrongCredentials.newAccount" }
    }
}
