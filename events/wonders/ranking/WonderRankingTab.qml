import QtQuick
import Fernhallow

/// Everybody who gave to the selected season, and below them the player's own row.
Item {
    id: tab

    readonly property bool wide: width > height

    anchors.fill: parent

    View { type: ViewKind.RankingTab }
    SelectedSeason { id: season }
    WonderRanking { id: ranking }
    AsyncTextureLoader { id: downloads }
    Localized { id: nobody; key: season.running ? "wonder.ranking.empty" : "wonder.ranking.nobody" }
    Localized { id: end; key: season.running ? "wonder.ends" : "wonder.ended"; parameters: [season.endDate] }

    BodyText {
        anchors { left: parent.left; right: switcher.left; rightMargin: Theme.gap; verticalCenter: switcher.verticalCenter }
        text: end.text
        wrapMode: Text.Wrap
        font.pixelSize: tab.wide ? Theme.normalText : Theme.smallText
        strong: true
        color: Theme.softText
    }
    SeasonSwitch { id: switcher; anchors.right: parent.right; season: season }
    PagedList {
        anchors { fill: parent; topMargin: switcher.height + 8; bottomMargin: own.visible ? own.height + 18 : 0 }
        list: ranking
        emptyText: nobody.text
        emptyIcon: "material"
        delegate: WonderRankingRow { width: tab.width; pictures: downloads }
    }
    WonderRankingRow {
        id: own

        anchors.bottom: parent.bottom
        width: parent.width
        visible: value.buildingMaterial !== 0
        value: ranking.mine
        pictures: downloads

        Rectangle { y: -10; width: parent.width; height: Theme.line; color: Theme.border }
    }
}
