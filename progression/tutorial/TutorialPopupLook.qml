import QtQuick
import Fernhallow

/// A step that the player reads. A touch anywhere closes it, and so does the back key. Taps and drags that are under
/// way when it appears do not close it. While the item of the tutorial is disabled, the step is hidden and waits.
Item {
    id: popup

    readonly property bool shown: step.displayed && enabled

    anchors.fill: parent
    onShownChanged: if (shown) glance.restart()

    TutorialViewModel { id: step }
    Localized { id: words; key: step.textKey }
    Timer { id: glance; interval: 1000 }
    Timer { id: drumming; interval: 700 }
    BackActionRegistrar { active: popup.shown; onBack: step.closePopup() }
    SoundPlayer { active: popup.shown; clip: "popup-open" }

    Rectangle {
        anchors.fill: parent
        color: Theme.veil
        opacity: popup.shown ? 0.6 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }
    MouseArea {
        id: touch

        property point begin

        function isTap(end) { return Math.hypot(end.x - begin.x, end.y - begin.y) < Theme.touch / 2 }

        anchors.fill: parent
        visible: popup.shown
        hoverEnabled: true
        onPressed: mouse => begin = Qt.point(mouse.x, mouse.y)
        onClicked: mouse => {
            if (glance.running || drumming.running) drumming.restart()
            else if (isTap(mouse)) step.closePopup()
        }
        onWheel: wheel => wheel.accepted = true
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
