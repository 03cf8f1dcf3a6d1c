import QtQuick
import Fernhallow
import Fernhallow.Devtools

DevPage {
    title: "Sample ranking"

    Rankings { id: rankings }

    Repeater {
        model: rankings.rows
        Rectangle {
            id: row

            required property var value

            width: parent.width
            height: 60
            radius: Theme.innerCorner
            color: Theme.inset
            border { color: Theme.money; width: value.selected ? 3 : 0 }

            Row {
                x: 16
                anchors.verticalCenter: parent.verticalCenter
                spacing: Theme.gap

                BodyText { width: 40; height: 48; text: row.value.rank; strong: true }
                PlayerPortrait { imageKey: "profil-kreis-1"; size: 48 }
                BodyText { height: 48; text: row.value.name + ", level " + row.value.kingdomLevel }
            }
            BodyText { anchors { right: parent.right; margins: 16 } height: row.height; text: row.value.points; strong: true }
        }
    }
}
