import QtQuick
import Fernhallow

/// A town's name on the map, with a round button for the action that is possible there. Touches beside the button go
/// through to the map.
Panel {
    id: sign

    required property QtObject token
    property string title
    /// The content of the button: a number or an icon.
    property alias number: medal.text
    property alias icon: picture.name
    /// A component at the upper right corner of the sign.
    property alias mark: corner.sourceComponent
    default property alias details: row.data
    /// Whether only the button is shown, because the map is crowded.
    property bool folded: false
    readonly property size wholeSize: Qt.size(button.width + lines.width + 18, 50)

    catchesTouches: false
    implicitWidth: folded ? height : wholeSize.width
    implicitHeight: 50

    Pressable {
        id: button

        readonly property string icon: picture.name

        x: sign.folded ? (sign.width - width) / 2 : -4
        anchors.verticalCenter: parent.verticalCenter
        width: medal.width
        height: medal.height
        onClicked: sign.token.tap()

        Medal { id: medal; visible: text }
        Icon { id: picture; size: medal.width }
    }
    Column {
        id: lines

        anchors { left: button.right; leftMargin: 6; verticalCenter: parent.verticalCenter }
        opacity: sign.folded ? 0 : 1
        spacing: 1

        TitleText { text: sign.title; font.pixelSize: 19 }
        Row { id: row; spacing: 4 }
    }
    Loader { id: corner; x: parent.width - 8; y: 2 }
}
