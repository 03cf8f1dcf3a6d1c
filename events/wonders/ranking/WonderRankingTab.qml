import QtQuick
import Fernhallow

/// All donors of the selected season. The player's own row is shown below the list while it is scrolled out of view.
WonderBeside {
    id: tab

    kind: ViewKind.RankingTab

    WonderRanking { id: ranking }
    AsyncTextureLoader { id: downloads }
    Localized { id: nobody; key: tab.season.running ? "wonder.ranking.empty" : "wonder.ranking.nobody" }
    Localized { id: end; key: tab.season.running ? "wonder.ends" : "wonder.ended"; parameters: [tab.season.endDate] }

    BodyText {
        anchors { left: parent.left; right: switcher.left; rightMargin: Theme.gap; verticalCenter: switcher.verticalCenter }
        text: end.text
        wrapMode: Text.Wrap
        font.pixelSize: Theme.smallText
        strong: true
        color: Theme.softText
    }
    SeasonSwitch { id: switcher; anchors.right: parent.right; season: tab.season }
    PagedList {
        id: list

        anchors { fill: parent; topMargin: switcher.height + 8; bottomMargin: own.visible ? own.height + 18 : 0 }
        list: ranking
        emptyText: nobody.text
        emptyIcon: "material"
        delegate: WonderRankingRow { width: list.width; pictures: downloads }
    }
    WonderRankingRow {
        id: own

        /// The position of the player's row in the list, from the upper edge of the tab.
        readonly property real place: list.y + (value.rank - 1) * (height + list.spacing) - ranking.offset

        anchors.bottom: parent.bottom
        width: parent.width
        visible: value.buildingMaterial !== 0 && (place < list.y - height / 2 || place > parent.height - height / 2)
        value: ranking.mine
        pictures: downloads

        Rectangle { y: -10; width: parent.width; height: Theme.line; color: Theme.border }
    }
}
