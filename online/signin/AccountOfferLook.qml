import Fernhallow

/// Offers the platform's account when it differs from the one on this device. It is shown while the game starts, when
/// there are no popups yet.
StatusView {
    shown: offer.shown
    picture: "waiting-gate"
    title: heading.text
    text: words.text + "\n" + wayBack.text
    keepsake: wayBack.text

    AccountOffer { id: offer }
    UserCredentials { id: user }
    Localized { id: heading; key: "popup.SocialSaveAccountChangeUserPopup.title" }
    Localized { id: words; key: "popup.SocialSaveAccountChangeUserPopup.text" }
    Localized { id: wayBack; key: "account.wayBack"; parameters: [user.userId, user.pin] }
    Localized { id: agree; key: "popup.SocialSaveAccountChangeUserPopup.ok" }
    Localized { id: decline; key: "popup.SocialSaveAccountChangeUserPopup.cancel" }

    ActionButton { width: parent.width; enabled: !offer.busy; text: agree.text; onClicked: offer.accept() }
    ActionButton { width: parent.width; enabled: !offer.busy; text: decline.text; tint: Theme.groove; onClicked: offer.decline() }
}
