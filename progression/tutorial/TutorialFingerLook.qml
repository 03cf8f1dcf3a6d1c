import QtQuick
import Fernhallow

/// A step that shows what to press, with a sentence of the advisor at the edge of the screen that is free. While the
/// item of the tutorial is disabled, the step is hidden and waits.
Item {
    id: lesson

    /// Whether the player can close the step.
    property bool optional: false
    readonly property bool shown: step.displayed && enabled

    anchors.fill: parent

    TutorialViewModel { id: step }
    Localized { id: words; key: step.textKey }
    Localized { id: coinsMissing; key: "tutorial.coinsMissing" }

    InterfaceCanvas {
        id: canvas

        readonly property bool pointing: lesson.shown && finger.target.width > 0
        /// The last target, where the spotlight fades out when there is no target any more.
        property rect place
        property bool round

        TutorialFingerViewModel {
            id: finger

            step: step
            onAnimate: hand.press()
            onTargetChanged: if (target.width > 0) { canvas.place = target; canvas.round = round }
        }
        Spotlight {
            place: canvas.place
            round: canvas.round
            shown: canvas.pointing
        }
        AdvisorSpeech {
            id: speech

            readonly property real highest: canvas.low ? 76 : canvas.landscape ? 92 : 146
            readonly property rect goal: finger.target
            /// The half height that the speech must leave free. It may cover a part of a building, but no button.
            readonly property real reach: finger.round ? 0 : goal.height / 2
            readonly property bool inTheWay: canvas.pointing && goal.right > x && goal.left < x + width
                && goal.y + goal.height / 2 - reach < highest + height

            anchors.horizontalCenter: parent.horizontalCenter
            y: inTheWay ? goal.bottom + (finger.round ? 50 : 116) : highest
            width: Math.min(canvas.low ? 640 : 560, canvas.width - 32)
            text: finger.saves ? words.text + " " + coinsMissing.text : words.text
            shown: lesson.shown
            flat: canvas.low
            catchesTouches: false

            CircleButton {
                anchors { right: parent.right; top: parent.top; topMargin: -14; rightMargin: -10 }
                visible: lesson.optional
                width: 40
                height: 40
                icon: "close"
                onClicked: step.closePopup()
            }
        }
        PointingHand {
            id: hand

            place: canvas.place
            round: canvas.round
            shown: canvas.pointing
        }
    }
}
