import QtQuick
import Fernhallow

/// A text field of one line. While it is empty it shows its placeholder and a button to paste.
Rectangle {
    id: field

    property alias text: input.text
    property alias placeholder: hint.text
    property alias maximumLength: input.maximumLength
    property alias echoMode: input.echoMode
    property alias readOnly: input.readOnly
    property alias textSize: input.font.pixelSize
    property alias inputMethodHints: input.inputMethodHints
    /// Whether phones show the number pad.
    property bool numeric: false
    readonly property alias typing: input.activeFocus

    /// Emitted when the player presses the return key.
    signal accepted

    function startTyping() { input.forceActiveFocus() }

    implicitWidth: 260
    implicitHeight: 56
    radius: Theme.innerCorner
    color: readOnly ? Theme.inset : "white"
    border { color: readOnly ? Theme.inset : typing ? Theme.money : Theme.border; width: typing ? 3 : Theme.line }

    TextInput {
        id: input

        anchors { fill: parent; rightMargin: paste.visible ? paste.width : 0 }
        leftPadding: 16
        rightPadding: 16
        verticalAlignment: TextInput.AlignVCenter
        clip: true
        font { family: Theme.strongFont; pixelSize: Theme.largeText; bold: true }
        color: Theme.text
        selectionColor: Theme.money
        selectedTextColor: Theme.text
        selectByMouse: true
        activeFocusOnTab: !readOnly
        maximumLength: 128
        inputMethodHints: Qt.ImhNoPredictiveText | (field.numeric ? Qt.ImhDigitsOnly : Qt.ImhNone)
        onAccepted: field.accepted()
        // The field gives up the focus when it is hidden, for it keeps most keys from the game.
        onVisibleChanged: if (!visible) focus = false
        Keys.onEscapePressed: focus = false
        Keys.onBackPressed: focus = false

        HoverHandler { cursorShape: Qt.IBeamCursor }
    }
    BodyText {
        id: hint

        anchors { fill: input; leftMargin: input.leftPadding }
        visible: !input.length && !input.preeditText
        elide: Text.ElideRight
        color: Theme.idle
    }
    Pressable {
        id: paste

        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: Theme.touch
        height: Theme.touch
        visible: !input.length && !input.readOnly && input.canPaste
        onClicked: input.paste()

        Icon { anchors.centerIn: parent; name: "paste"; size: 28 }
    }
}
