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
    property url picture
    /// The height of the path in the picture, as a share from the top.
    property real pathAt: 0.94
    /// The item of the picture, to which moving parts can be added. It is 480 by 320 units large.
    property alias scene: drawing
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

    Item {
        id: land

        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: panel.top }

        component Patch: Rectangle {
            height: width
            radius: width / 2
            transform: Scale { yScale: 0.34 }
        }
        /// A picture on the ground at this distance from the middle and above the path.
        component Scenery: Image {
            property string name
            property real size
            property real aside
            property real back

            x: (parent.width - size) / 2 + aside
            y: ground.y - height - back
            width: size
            fillMode: Image.PreserveAspectFit
            sourceSize.width: 2 * size
            source: look.visible ? "../../content/pictures/status-" + name + ".svg" : ""
        }

        Patch { x: parent.width * 0.06; y: parent.height * 0.5; width: 380; color: Theme.patches[0] }
        Patch { x: parent.width * 0.62; y: parent.height * 0.4; width: 420; color: Theme.patches[1] }
        Patch { x: parent.width * 0.3; y: parent.height * 0.86; width: 460; color: Theme.patches[0] }
        Image {
            width: parent.width
            height: 240
            y: Math.min(0, parent.height * 0.34 - height)
            source: look.visible ? "../../content/pictures/status-forest.svg" : ""
            fillMode: Image.TileHorizontally
        }
        Image {
            width: parent.width
            height: 110
            y: ground.y - 60
            source: look.visible ? "../../content/pictures/status-path.svg" : ""
            fillMode: Image.TileHorizontally
        }
        Item { id: ground; y: drawing.y + drawing.height * drawing.scale * look.pathAt }

        Scenery { name: "hamlet"; size: 300; aside: look.wide ? -470 : -110; back: look.wide ? 60 : 330 }
        Scenery { name: "tree-green"; size: 120; aside: look.wide ? 390 : 210; back: look.wide ? 70 : 320 }
        Scenery { name: "tree-orange"; size: 96; aside: look.wide ? 500 : 140; back: look.wide ? 20 : 380 }
        Scenery { name: "tree-green"; size: 90; aside: -290; back: 130 }
        Image {
            id: drawing

            x: (parent.width - width * scale) / 2
            y: parent.height - height * scale - (look.wide ? 24 : Math.max(24, parent.height * 0.1))
            width: 480
            height: 320
            source: look.visible ? look.picture : ""
            scale: Math.min((parent.width - 2 * Theme.gap) / width, (parent.height - 40) / height, 1.4)
            transformOrigin: Item.TopLeft
            sourceSize: Qt.size(2 * width, 2 * height)
        }
    }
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
