import Fernhallow

/// On while the player is signed in to the platform. Hidden where there is none.
ToggleSwitch {
    visible: button.offered
    icon: button.icon
    text: button.platform
    on: button.signedIn
    onClicked: button.click()

    OnlineAchievementsSignInOutButton { id: button }
}
