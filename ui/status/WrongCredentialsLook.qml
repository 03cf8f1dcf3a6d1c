import Fernhallow

/// The server refuses the account of this device, or what it has saved for it is damaged.
StatusLook {
    id: look

    /// While a new account is made, nothing can be chosen.
    property bool busy: false
    property bool unreadableSave: false
    readonly property string status: unreadableSave ? "status.unreadableSave" : "status.wrongCredentials"

    signal newAccount
    signal closeApp

    picture: "../../content/pictures/status-gate.svg"
    title: heading.text
    text: words.text

    Localized { id: heading; key: look.status }
    Localized { id: words; key: look.status + ".text" }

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
        tint: Theme.deepWarning
        text: anew.text
        onClicked: look.newAccount()

        Localized { id: anew; key: "status.wrongCredentials.newAccount" }
    }
}
