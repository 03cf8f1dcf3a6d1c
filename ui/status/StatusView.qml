import QtQuick
import Fernhallow

/// The base of the screens that are shown while the game cannot continue: a picture, the reason, and the possible
/// actions. Its children are the buttons.
Rectangle {
    id: look

    property bool shown: true
    property alias title: heading.text
    property alias text: words.text
    /// The part of the text that a tap on it copies.
    property string keepsake
    /// The name of a picture in content/pictures.
    property string picture
    property alias pictureCutAbove: sight.cutAbove
    default property alias buttons: choices.data
    property bool hasButtons: choices.children.length > 0

    readonly property bool wide: width > height

    anchors.fill: parent
    color: Theme.ground
    opacity: shown ? 1 : 0
    visible: opacity > 0

    Behavior on opacity { NumberAnimation { duration: Theme.calm } }

    // Blocks touches of everything behind the screen.
    PressArea { anchors.fill: parent; takesWheel: true }

    CountryPicture { id: sight; name: look.visible ? look.picture : "" }
    Panel {
        id: panel

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: look.wide ? 20 : Theme.gap + 4 }
        width: Math.min(parent.width - 2 * Theme.gap, 980)
        height: sheet.height + 2 * Theme.margin

        Grid {
            id: sheet

            readonly property bool split: look.wide && look.hasButtons

            x: Theme.margin
            y: Theme.margin
            width: parent.width - 2 * Theme.margin
            columns: split ? 2 : 1
            spacing: Theme.margin
            verticalItemAlignment: Grid.AlignVCenter

            Column {
                width: sheet.split ? sheet.width - choices.width - sheet.spacing : sheet.width
                spacing: Theme.gap

                TitleText { id: heading; width: parent.width }
                BodyText {
                    id: words

                    width: parent.width
                    visible: text
                    wrapMode: Text.Wrap
                    color: Theme.softText

                    CopyArea { anchors.fill: parent; visible: text; text: look.keepsake }
                }
            }
            Column {
                id: choices

                width: sheet.split ? 260 : sheet.width
                visible: look.hasButtons
                spacing: Theme.gap
            }
        }
    }
}
