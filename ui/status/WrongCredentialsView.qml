import Fernhallow

/// The screen when the kingdom of this device's account cannot be opened.
StatusView {
    id: look

    /// The key of the texts with the reason.
    property string status: "status.wrongCredentials"
    /// Another attempt may succeed at once.
    property bool canTryAgain: false
    /// The text with the id and PIN of the kingdom that the player leaves with a new account.
    property string wayBack
    /// Whether a new account is being created. The buttons are disabled meanwhile.
    property bool busy: false
    /// Whether the way back is shown, and the player must confirm the new account. The two buttons then change places,
    /// so that a double tap does not confirm it.
    property bool leaving: false

    signal tryAgain
    signal newAccount
    signal closeApp

    picture: "waiting-gate"
    title: heading.text
    text: leaving ? wayBack + "\n" + note.text : words.text
    keepsake: leaving ? wayBack : ""

    Localized { id: heading; key: look.status }
    Localized { id: words; key: look.status + ".text" }
    Localized { id: note; key: "popup.AccountChangeUserPopup.text" }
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
