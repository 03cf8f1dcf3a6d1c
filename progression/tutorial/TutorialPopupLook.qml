import QtQuick
import Fernhallow

/// A step that is read. A touch anywhere closes it, and so does the back key. Who is busy tapping when it comes doesn't
/// lose it.
Item {
    id: popup

    function close() { if (!glance.running) step.closePopup() }

    anchors.fill: parent

    TutorialViewModel { id: step }
    Localized { id: words; key: step.textKey }
    Timer { id: glance; running: step.displayed; interval: 600 }
    BackActionRegistrar { active: step.displayed; onBack: step.closePopup() }

    Rectangle {
        anchors.fill: parent
        color: Theme.veil
        opacity: step.displayed ? 0.6 : 0
        visible: opacity > 0

        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }
    MouseArea {
        anchors.fill: parent
        visible: step.displayed
        hoverEnabled: true
        onClicked: popup.close()
        onWheel: wheel => wheel.accepted = true
    }
    InterfaceCanvas {
        id: canvas

        AdvisorSpeech {
            id: speech

            anchors.horizontalCenter: parent.horizontalCenter
            y: canvas.height - height - (canvas.landscape ? 40 : 90)
            width: Math.min(720, canvas.width - 32)
            large: true
            text: words.text
            shown: step.displayed

            MouseArea { anchors.fill: parent; onClicked: popup.close() }
            CircleButton {
                x: parent.width - width - 20
                y: parent.height - height * 0.6
                icon: "check"
                tint: Theme.yes
                onClicked: popup.close()
            }
        }
    }
}
