import QtQuick
import Fernhallow

/// A town's name on the map, with a round button for what can be done there. Elsewhere touches go through it to the map.
Panel {
    id: sign

    required property QtObject token
    property string title
    /// What the button shows: either of them.
    property alias number: medal.text
    property alias icon: picture.name
    /// Stands at its upper right corner.
    property alias mark: corner.sourceComponent
    default property alias details: row.data

    catchesTouches: false
    implicitWidth: button.width + lines.width + 18
    implicitHeight: 50

    Pressable {
        id: button

        readonly property string icon: picture.name

        x: -4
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
        spacing: 1

        TitleText { text: sign.title; font.pixelSize: 19 }
        Row { id: row; spacing: 4 }
    }
    Loader { id: corner; x: parent.width - 8; y: 2 }
}
