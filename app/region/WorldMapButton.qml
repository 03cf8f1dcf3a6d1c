import QtQuick
import Fernhallow

/// The button from the open town to the map of the kingdom. At first there is a padlock on it.
CircleButton {
    id: button

    readonly property bool unlocked: lock.padlock === UnlockKingdomMenuButton.Gone

    visible: navigation.mapAllowed
    enabled: block.interactable
    icon: "map"
    onClicked: unlocked ? navigation.openMap() : lock.tap()

    ScreenPositionSetter { key: ScreenPositionKey.ToKingdomButton }
    KingdomNavigation { id: navigation }
    UnlockGate { id: gate; type: UnlockConditionType.KingdomMenuButton }
    UnlockBurst { gate: gate }
    GlobalBlockableButton { id: block; blockableID: GlobalBlockableID.SideMenuKingdomButton }
    UnlockKingdomMenuButton {
        id: lock

        unlockOnStartCondition: "SecondTownBuilt"
        onUnlocked: navigation.openMap()
    }

    Icon {
        id: padlock

        readonly property bool open: lock.padlock !== UnlockKingdomMenuButton.Closed

        anchors { right: parent.right; bottom: parent.bottom; margins: -5 }
        size: 30
        name: open ? "lock-open" : "lock"
        visible: opacity > 0

        states: [
            State {
                name: "falling"
                when: lock.padlock === UnlockKingdomMenuButton.Falling
                PropertyChanges { padlock { opacity: 0; rotation: 70; anchors.bottomMargin: -40 } }
            },
            State {
                name: "gone"
                when: button.unlocked
                PropertyChanges { padlock.opacity: 0 }
            }
        ]
        transitions: Transition {
            to: "falling"
            NumberAnimation { properties: "opacity,rotation,anchors.bottomMargin"; duration: 600; easing.type: Easing.InQuad }
        }
    }
    Bounce { id: hop; target: padlock }
    Timer {
        running: lock.padlock === UnlockKingdomMenuButton.Open && button.visible
        interval: 4000
        repeat: true
        triggeredOnStart: true
        onTriggered: hop.restart()
    }
}
