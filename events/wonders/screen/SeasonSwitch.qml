import QtQuick
import Fernhallow

/// Switches between the current season and the one before.
ChoiceTab {
    required property SelectedSeason season

    icon: season.current ? "arrow-left" : "arrow-right"
    text: words.text
    enabled: season.hasFormer
    onClicked: season.switchSeason()

    Localized { id: words; key: season.current ? "wonder.lastSeason" : "wonder.currentSeason" }
}
