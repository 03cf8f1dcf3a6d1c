import QtQuick
import Fernhallow

/// Leads from the current season to the one before, and back.
ChoiceTab {
    required property SelectedSeason season

    icon: season.current ? "arrow-left" : "arrow-right"
    text: words.text
    enabled: season.hasFormer
    onClicked: season.switchSeason()

    Localized { id: words; key: season.current ? "wonder.lastSeason" : "wonder.currentSeason" }
}
