import QtQuick
import Fernhallow

/// A sentence of the advisor, with his portrait beside it.
Panel {
    id: speech

    property alias text: words.text
    property bool shown
    /// Shows the portrait in full size, for steps that the player reads at leisure.
    property bool large
    /// Makes the panel as low as possible, for low screens.
    property bool flat
    readonly property real portrait: flat ? 68 : large && width > 600 ? 150 : 96
    property real presence: shown ? 1 : 0

    height: Math.max(words.implicitHeight, portrait * 0.7) + (flat ? 20 : 36)
    opacity: Math.min(1, presence)
    visible: opacity > 0
    scale: 0.85 + 0.15 * presence

    Behavior on presence { NumberAnimation { duration: Theme.calm; easing.type: speech.shown ? Easing.OutBack : Easing.InCubic } }
    Behavior on y { NumberAnimation { duration: Theme.calm; easing.type: Easing.InOutQuad } }

    Icon {
        id: face

        x: 14
        anchors { bottom: parent.bottom; bottomMargin: Theme.line }
        name: "advisor"
        size: speech.portrait

        ScreenPositionSetter { key: ScreenPositionKey.TutorialPopupAdvisorHead }
    }
    BodyText {
        id: words

        anchors { left: face.right; leftMargin: 14; right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter }
        wrapMode: Text.Wrap
        font.pixelSize: speech.large ? 23 : Theme.normalText
        strong: true
    }
}
