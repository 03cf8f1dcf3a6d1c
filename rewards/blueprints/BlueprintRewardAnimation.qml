import QtQuick
import Fernhallow

/// A claimed card flies to the middle of the screen, shows its new look there, and flies back.
Item {
    id: show

    property int duration: 2400
    property real inFactor: 0.25
    property real stayFactor: 0.5
    property real outFactor: 0.25

    property BluePrintPicture picture
    property rect home
    /// The position of the flight: 0 on the card, 1 in the middle of the screen.
    property real way: 0

    function playFor(claimed) {
        picture = claimed
        home = mapFromItem(claimed, 0, 0, claimed.width, claimed.height)
        flight.restart()
    }

    visible: picture
    onVisibleChanged: if (!visible) flight.stop()

    SoundClipPlayer { id: fanfare; clip: "blueprint"; playWhenEnabled: false }

    Rectangle {
        anchors.fill: parent
        color: Theme.veil
        opacity: show.way

        PressArea { anchors.fill: parent; takesWheel: true }
    }
    Rectangle {
        id: card

        readonly property real largest: Math.min(show.width, show.height) * 0.62
        property real revealed: 0

        x: show.home.x + ((show.width - largest) / 2 - show.home.x) * show.way
        y: show.home.y + ((show.height - largest) / 2 - show.home.y) * show.way
        width: show.home.width + (largest - show.home.width) * show.way
        height: width
        radius: width / 12
        color: Qt.tint(Theme.sky, Qt.alpha(Theme.gilded, revealed))
        border { color: Theme.panel; width: 6 * show.way }

        Image { anchors.fill: parent; source: show.picture?.view.oldPicture ?? ""; opacity: 1 - card.revealed }
        Image { id: newLook; anchors.fill: parent; source: show.picture?.view.newPicture ?? ""; opacity: card.revealed }
    }
    Confetti { id: confetti; scale: card.largest / 240 }
    Bounce { id: hop; target: newLook }

    SequentialAnimation {
        id: flight

        onStopped: if (!running) show.picture = null

        PropertyAction { target: card; property: "revealed"; value: 0 }
        ScriptAction { script: fanfare.play() }
        NumberAnimation {
            target: show; property: "way"; from: 0; to: 1; duration: show.duration * show.inFactor
            easing.type: Easing.OutBack
        }
        ScriptAction { script: { confetti.burst(card); hop.restart() } }
        NumberAnimation {
            target: card; property: "revealed"; to: 1; duration: show.duration * show.stayFactor
            easing.type: Easing.OutQuint
        }
        NumberAnimation {
            target: show; property: "way"; to: 0; duration: show.duration * show.outFactor
            easing.type: Easing.InOutCubic
        }
    }
}
