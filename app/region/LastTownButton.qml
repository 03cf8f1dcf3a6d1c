import QtQuick
import Fernhallow

/// The button from the map back to the town that was open last.
CircleButton {
    visible: navigation.lastTownAllowed
    enabled: block.interactable
    icon: "home"
    onClicked: navigation.openLastTown()

    KingdomNavigation { id: navigation }
    GlobalBlockableButton { id: block; blockableID: GlobalBlockableID.SideMenuBackToTownButton }
}
