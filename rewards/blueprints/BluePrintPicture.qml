import QtQuick
import Fernhallow

/// The front of a card. The building shows faintly on drawing paper, and in colour where a part was found. The grid
/// over it fades during the assembly. Once claimed, the card shows the building's new look.
Rectangle {
    id: picture

    required property BluePrintView view
    readonly property bool claimed: view.phase === BluePrintView.Claimed
    readonly property bool whole: view.phase >= BluePrintView.Assembled
    readonly property real seam: whole ? 0 : 2

    radius: Theme.innerCorner
    color: claimed ? Theme.gilded : whole ? Theme.sky : Qt.tint(Theme.blueprint, Qt.alpha(Theme.panel, 0.6 - 0.15 * view.foundParts.length))

    Localized { id: newWord; key: "blueprints.new" }

    Image {
        anchors.fill: parent
        source: picture.claimed ? picture.view.newPicture : picture.view.oldPicture
        opacity: picture.whole ? 1 : 0.3
    }
    Repeater {
        model: picture.whole ? [] : picture.view.foundParts.filter(part => part >= 0 && part < 4)

        Rectangle {
            id: quarter

            required property int modelData

            x: modelData % 2 * picture.width / 2 + picture.seam
            y: Math.floor(modelData / 2) * picture.height / 2 + picture.seam
            width: picture.width / 2 - 2 * picture.seam
            height: width
            radius: picture.radius - picture.seam
            color: Theme.sky
            clip: true

            Image { x: -quarter.x; y: -quarter.y; width: picture.width; height: width; source: picture.view.oldPicture }
        }
    }
    Image {
        anchors.fill: parent
        visible: !picture.whole
        opacity: picture.view.phase === BluePrintView.Assembling ? 1 - picture.view.progress : 1
        source: "../../content/pictures/blueprints/grid.svg"
    }
    Rectangle {
        anchors { left: parent.left; top: parent.top; margins: 7 }
        width: mark.width + 18
        height: 26
        visible: !picture.whole && picture.view.newParts.length > 0
        radius: height / 2
        color: Theme.deepWarning

        BodyText {
            id: mark

            anchors.centerIn: parent
            text: newWord.text
            font.pixelSize: Theme.smallText
            strong: true
            color: Theme.lightText
        }
    }
    Icon {
        anchors { right: parent.right; top: parent.top; margins: 8 }
        visible: picture.claimed
        name: "star-full"
        size: 36
    }
}
