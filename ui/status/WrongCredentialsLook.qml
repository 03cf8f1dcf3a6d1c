import Fernhallow

/// The kingdom of this device's account cannot be entered.
StatusLook {
    id: look

    /// The texts that say why.
    property string status: "status.wrongCredentials"
    /// Another attempt may succeed at once.
    property bool canTryAgain: false
    /// Leads to the kingdom that a new account leaves.
    property string wayBack
    /// While a new account is made, nothing can be chosen.
    property bool busy: false
    /// The way back is shown, and a new account must be chosen once more. Its button changes places with the other one,
    /// so that a double tap does not choose it.
    property bool leaving: false

    signal tryAgain
    signal newAccount
    signal closeApp

    picture: "../../content/pictures/status-gate.svg"
    title: heading.text
    text: leaving ? wayBack + "\n" + note.text : words.text

    Localized { id: heading; key: look.status }
    Localized { id: words; key: look.status + ".text" }
    Localized { id: note; key: "account.key.text" }
    Localized { id: close; key: look.canTryAgain ? "status.tryAgain.button" : "status.wrongCredentials.close" }
    Localized { id: anew; key: "status.wrongCredentials.newAccount" }
    Localized { id: cancel; key: "account.cancel" }

    ActionButton {
        width: parent.width
        enabled: !look.busy
        tint: look.leaving ? Theme.deepWarning : Theme.yes
        text: look.leaving ? anew.text : close.text
        onClicked: look.leaving ? look.newAccount() : look.canTryAgain ? look.tryAgain() : look.closeApp()
    }
    ActionButton {
        width: parent.width
        enabled: !look.busy
        tint: look.leaving ? Theme.workers : Theme.deepWarning
        text: look.leaving ? cancel.text : anew.text
        onClicked: look.leaving = !look.leaving
    }
}
