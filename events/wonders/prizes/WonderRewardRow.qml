import QtQuick
import Fernhallow

/// The reward of a range of ranks.
Rectangle {
    id: row

    /// A WonderRewardEntry.
    required property var modelData

    width: parent ? parent.width : 0
    height: Math.max(things.y + things.height, gifts.y + gifts.height) + Theme.gap
    radius: Theme.innerCorner
    color: colours.light
    border { color: colours.medium; width: Theme.line }

    RankColours { id: colours; index: row.modelData.colours }
    Localized { id: ranks; key: "wonder.rank"; parameters: [row.modelData.ranks] }

    Rectangle {
        id: header

        x: 8
        y: 8
        width: heading.implicitWidth + 28
        height: 30
        radius: height / 2
        color: colours.medium
        border { color: colours.dark; width: Theme.line }

        BodyText { id: heading; anchors.centerIn: parent; text: ranks.text; font.pixelSize: 18; strong: true }
    }
    Column {
        id: gifts

        anchors { right: parent.right; top: parent.top; margins: Theme.gap }
        spacing: Theme.gap

        Repeater {
            model: row.modelData.packages

            ShopTile {
                required property int modelData

                paymentPackage: modelData
                interactable: false
            }
        }
    }
    Flow {
        id: things

        anchors { left: parent.left; right: gifts.left; top: header.bottom; leftMargin: Theme.gap; topMargin: 6 }
        spacing: 6

        Repeater {
            model: row.modelData.lines

            Row {
                id: line

                required property var modelData

                width: things.width < 440 ? things.width : (things.width - things.spacing) / 2
                spacing: 8

                Localized { id: words; key: line.modelData.key; parameters: [line.modelData.amount] }

                Icon { visible: name; name: line.modelData.icon; size: 36 }
                PlayerPortrait { visible: imageKey; imageKey: line.modelData.portrait; size: 36 }
                BodyText {
                    width: line.width - 44
                    height: Math.max(36, implicitHeight)
                    text: words.text
                    font.pixelSize: 18
                    wrapMode: Text.Wrap
                    strong: true
                }
            }
        }
    }
}
