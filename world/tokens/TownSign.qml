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
    /// Where the map is crowded, the sign shows only its name and a small button, or only the button.
    enum Form { Whole, Named, Button }
    property int form: TownSign.Whole
    /// The size of each form.
    readonly property list<size> sizes: [
        Qt.size(button.width + lines.width + 18, 50), Qt.size(shortName.implicitWidth + 20, 42), Qt.size(50, 50)
    ]

    catchesTouches: false
    implicitWidth: sizes[form].width
    implicitHeight: sizes[form].height

    Pressable {
        id: button

        readonly property string icon: picture.name

        x: sign.form === TownSign.Whole ? -4 : (sign.width - width) / 2
        y: sign.form === TownSign.Named ? -24 : (sign.height - height) / 2
        scale: (sign.form === TownSign.Named ? 0.7 : 1) * (down ? give : 1)
        width: medal.width
        height: medal.height
        onClicked: sign.token.tap()

        Medal { id: medal; visible: text }
        Icon { id: picture; size: medal.width }
    }
    Column {
        id: lines

        anchors { left: button.right; leftMargin: 6; verticalCenter: parent.verticalCenter }
        opacity: sign.form === TownSign.Whole ? 1 : 0
        spacing: 1

        TitleText { text: sign.title; font.pixelSize: 19 }
        Row { id: row; spacing: 4 }
    }
    TitleText {
        id: shortName

        visible: sign.form === TownSign.Named
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 3 }
        text: sign.title
        font.pixelSize: 16
    }
    Loader { id: corner; x: parent.width - 8; y: 2 }
}
