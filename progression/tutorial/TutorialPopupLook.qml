import QtQuick
import Fernhallow

/// A step that the player reads. A touch anywhere closes it, and so does the back key. Taps and drags that are under
/// way when it appears do not close it in its first three seconds. While the item of the tutorial is disabled, the step
/// is hidden and waits.
Item {
    id: popup

    readonly property bool shown: step.displayed && enabled

    anchors.fill: parent
    onShownChanged: if (shown) glance.restart()

    TutorialViewModel { id: step }
    Localized { id: words; key: step.textKey }
    Timer { id: glance; interval: 1000 }
    Timer { id: drumming; interval: 700 }
    Timer { interval: 3000; running: popup.shown; onTriggered: drumming.stop() }
    BackActionRegistrar { active: popup.shown; onBack: step.closePopup() }
    SoundPlayer { active: popup.shown; clip: "popup-open" }

    Rectangle {
        anchors.fill: parent
        color: Theme.veil
        opacity: popup.shown ? 0.6 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }
    PressArea {
        anchors.fill: parent
        visible: popup.shown
        takesWheel: true
        onClicked: if (glance.running || drumming.running) drumming.restart()
        onTapped: if (!glance.running && !drumming.running) step.closePopup()
    }
    InterfaceCanvas {
        id: canvas

        // At the top, where no panel of a building lies
        AdvisorSpeech {
            anchors.horizontalCenter: parent.horizontalCenter
            y: canvas.landscape ? 92 : 170
            width: Math.min(720, canvas.width - 32)
            large: true
            text: words.text
            shown: popup.shown
            catchesTouches: false

            CircleButton {
                x: parent.width - width - 20
                y: parent.height - height * 0.4
                icon: "check"
                tint: Theme.yes
                onClicked: if (!glance.running) step.closePopup()
            }
        }
    }
}
