import QtQuick
import Fernhallow

/// One player of the ranking: place, portrait, name, and the material given.
Rectangle {
    id: row

    /// WonderRankingItemArgs.
    required property var value
    required property AsyncTextureLoader pictures

    height: 68
    radius: Theme.innerCorner
    color: colours.light
    border { color: value.isMyRanking ? Theme.yes : colours.medium; width: value.isMyRanking ? 4 : Theme.line }

    RankColours { id: colours; index: row.value.colours }
    Localized { id: level; key: "wonder.ranking.level"; parameters: [row.value.kingdomLevel] }
    Localized { id: nameless; key: "wonder.ranking.nameless" }

    Rectangle {
        id: place

        anchors { left: parent.left; leftMargin: 10; verticalCenter: parent.verticalCenter }
        width: Math.max(height, number.implicitWidth + 16)
        height: 44
        radius: height / 2
        color: colours.medium
        border { color: colours.dark; width: Theme.line }

        BodyText { id: number; anchors.centerIn: parent; text: row.value.rank.toFixed(); font.pixelSize: 22; strong: true }
    }
    PlayerPortrait {
        id: portrait

        anchors { left: place.right; leftMargin: 8; verticalCenter: parent.verticalCenter }
        size: 52
        loader: row.pictures
        imageKey: row.value.imageKey
    }
    Column {
        anchors { left: portrait.right; right: score.left; margins: 10; verticalCenter: parent.verticalCenter }

        BodyText {
            width: parent.width
            text: row.value.name || nameless.text
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Theme.smallText
            elide: Text.ElideRight
            maximumLineCount: 1
            strong: true
        }
        BodyText { text: level.text; font.pixelSize: Theme.smallText; color: Theme.softText }
    }
    BodyText {
        id: score

        anchors { right: material.left; rightMargin: 6; verticalCenter: parent.verticalCenter }
        text: row.value.buildingMaterial.toFixed()
        font.pixelSize: Theme.largeText
        strong: true
    }
    Icon { id: material; anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter } name: "material" }
}
