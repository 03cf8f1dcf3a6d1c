import QtQuick
import Fernhallow

/// The cards of all blueprints.
ScreenSheet {
    id: screen

    view: View { type: ViewKind.BluePrintsScreen }
    title: heading.text
    widest: 1180
    aside: Chip {
        anchors.verticalCenter: parent.verticalCenter
        icon: "star-full"
        text: all.claimed + " / " + all.ids.length
    }

    BluePrints { id: all }
    Localized { id: heading; key: "blueprints.title" }
    Localized { id: advice; key: "blueprints.advice" }
    BlueprintRewardAnimation { id: reward; parent: screen; anchors.fill: parent }

    BodyText { width: parent.width; text: advice.text; color: Theme.softText; wrapMode: Text.Wrap }
    Grid {
        id: grid

        width: parent.width
        columns: Math.max(2, Math.floor(width / 200))
        spacing: Theme.gap

        Repeater {
            model: all.ids
            BluePrintCard {
                width: (grid.width - (grid.columns - 1) * grid.spacing) / grid.columns
                onClaimed: picture => reward.playFor(picture)
            }
        }
    }
}
