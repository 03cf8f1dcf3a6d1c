import QtQuick
import Fernhallow

/// A step that shows what to press. The advisor says it, and stands where he is not in the way.
Item {
    anchors.fill: parent

    TutorialViewModel { id: step }
    Localized { id: words; key: step.textKey }

    InterfaceCanvas {
        id: canvas

        readonly property bool pointing: step.displayed && finger.target.width > 0

        TutorialFingerViewModel {
            id: finger

            step: step
            onAnimate: hand.press()
        }
        Spotlight {
            place: finger.target
            round: finger.round
            shown: canvas.pointing
        }
        AdvisorSpeech {
            id: speech

            readonly property real highest: canvas.landscape ? 92 : 150
            readonly property real lowest: canvas.height - height - 24
            readonly property bool inTheWay: finger.target.y - 24 < highest + height && finger.target.y + finger.target.height > highest

            anchors.horizontalCenter: parent.horizontalCenter
            y: inTheWay ? lowest : highest
            width: Math.min(560, canvas.width - 32)
            text: words.text
            shown: step.displayed
        }
        PointingHand {
            id: hand

            place: finger.target
            round: finger.round
            shown: canvas.pointing
        }
    }
}
