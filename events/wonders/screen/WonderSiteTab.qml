import QtQuick
import Fernhallow

/// The tab with the wonder at its current grade, its grades, the remaining time, and the button to donate.
Item {
    id: tab

    readonly property bool wide: width > height
    /// Whether this is a phone in landscape. The grades are then above the other texts, so that the picture has the
    /// whole height.
    readonly property bool low: wide && height < 440
    readonly property bool roomy: wide && !low
    /// WonderScreen finds the tab's frame by this name, and puts the wonder into it.
    readonly property alias picture: picture

    anchors.fill: parent

    View { type: ViewKind.WonderTab }
    SelectedSeason { id: season; onGradeReached: fanfare.play() }
    SoundClipPlayer { id: fanfare; clip: "level-up"; playWhenEnabled: false }
    Localized { id: hint; key: !season.running ? "wonder.over" : season.complete ? "wonder.complete" : "wonder.next" }
    Localized { id: end; key: season.running ? "wonder.ends" : "wonder.ended"; parameters: [season.endDate] }
    Localized { id: verb; key: "wonder.donate" }

    WonderPicture {
        id: picture

        season: season
        width: tab.wide ? parent.width - facts.width - 20 : parent.width
        height: tab.low ? parent.height : track.y - 8
    }
    WonderGradeTrack {
        id: track

        x: tab.low ? facts.x : 0
        y: tab.low ? (facts.y - height) / 3 : parent.height - height - (tab.wide ? 0 : facts.height + 4)
        width: parent.width - x
        season: season
    }
    Column {
        id: facts

        x: parent.width - width
        y: tab.roomy ? (picture.height - height) / 2 : parent.height - height
        width: tab.wide ? Math.max(420, parent.width * 0.38) : parent.width
        spacing: tab.roomy ? 18 : tab.low ? 14 : 8

        WonderProgress { width: parent.width; season: season }
        PopupText { visible: tab.roomy; text: hint.text; color: Theme.softText }
        Column {
            width: parent.width
            spacing: 4

            FillBar {
                width: parent.width
                height: 26
                tint: season.running ? Theme.money : Theme.idle
                eases: false
                value: season.timeProgress
                text: season.running ? season.countdown : ""
            }
            PopupText { text: end.text; font.pixelSize: Theme.smallText; strong: true; color: Theme.softText }
        }
        Grid {
            id: actions

            width: parent.width
            columns: tab.roomy ? 1 : 2
            spacing: Theme.gap
            verticalItemAlignment: Grid.AlignVCenter

            ActionButton {
                width: actions.columns === 1 ? actions.width : actions.width - switcher.width - Theme.gap
                text: verb.text
                enabled: season.running
                onClicked: season.donate()
            }
            SeasonSwitch { id: switcher; width: actions.columns === 1 ? actions.width : implicitWidth; season: season }
        }
    }
}
