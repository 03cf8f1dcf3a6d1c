import QtQuick
import Fernhallow

/// A town's name on the map, with a round button for what can be done there. All else of it lets touches through: the
/// map can be moved with a finger anywhere.
Panel {
    id: sign

    property string title
    /// What the button shows: either of them.
    property alias number: medal.text
    property alias icon: picture.name
    default property alias details: row.data

    signal clicked

    catchesTouches: false
    implicitWidth: button.width + lines.width + 18
    implicitHeight: 50

    Pressable {
        id: button

        x: -4
        width: medal.width
        height: medal.height
        anchors.verticalCenter: parent.verticalCenter
        onClicked: sign.clicked()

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
}
