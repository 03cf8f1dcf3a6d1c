import QtQuick
import Fernhallow

PopupFrame {
    id: frame

    /// With `leaves`, agreeing leaves the current account, so the popup shows the id and PIN that lead back to it.
    /// One that `waits` opens when no other popup is open.
    readonly property var kind: ({
        AccountChangeUserPopup: { icon: "key", tint: Theme.workers, declines: true, leaves: true },
        LoginServiceRestartPopup: { icon: "refresh", declines: true, leaves: true },
        LoginServiceFailedPopup: { icon: "warning" },
        SocialSaveAccountChangeUserPopup: { icon: "cloud", declines: true, leaves: true },
        SocialConnectRestartPopup: { icon: "friends", declines: true, leaves: true },
        DeviceMismatchPopup: { icon: "screen" },
        SaveFailedPopup: { icon: "warning", declines: true },
        GoogleSignInDeprecatedPopup: { icon: "account", declines: true, waits: true }
    })[question.identifier] ?? {}
    readonly property string texts: "popup." + question.identifier

    popup: AccountPopup { id: question; overOthers: !frame.kind.waits }
    icon: kind.icon ?? ""
    tint: kind.tint ?? Theme.money
    title: heading.text

    Localized { id: heading; key: frame.texts + ".title" }
    Localized { id: message; key: frame.texts + ".text" }
    Localized { id: agree; key: frame.texts + ".ok" }
    Localized { id: decline; key: frame.kind.declines ? frame.texts + ".cancel" : "" }

    PopupText { text: message.text }
    Rectangle {
        width: parent.width
        height: note.height + 2 * Theme.gap
        visible: frame.kind.leaves ?? false
        radius: Theme.innerCorner
        color: Theme.inset

        UserCredentials { id: user }
        Localized { id: wayBack; key: "account.wayBack"; parameters: [user.userId, user.pin] }
        PopupText { id: note; anchors.centerIn: parent; width: parent.width - 2 * Theme.gap; text: wayBack.text; strong: true }
        CopyArea { anchors.fill: parent; text: wayBack.text }
    }
    buttons: [
        PopupButton { visible: frame.kind.declines ?? false; text: decline.text; tint: Theme.groove; onClicked: question.cancel() },
        PopupButton { text: agree.text; onClicked: question.ok() }
    ]
}
