import QtQuick
import Fernhallow

/// The town hall, and, while nothing is selected, the way to it.
Item {
    TownDetailsViewHandler { id: town; onEntered: way.enter() }
    TownHallDetailsViewHandler {
        id: details

        onEntered: panel.enter()
        onDisplayedChanged: rollout.foldIn()
    }
    PowerUpRollout { id: rollout }
    Localized { id: powerUps; key: "powerUps.title" }
    Localized { id: name; key: "townHall.title" }
    Localized { id: description; key: "townHall.description" }
    Localized { id: perSecond; key: "townHall.perSecond" }

    DetailsPanel {
        id: way

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        shown: town.displayed && town.townHallUnlocked
        width: button.width + 2 * Theme.gap
        height: button.height + 2 * Theme.gap

        ActionButton {
            id: button

            anchors.centerIn: parent
            width: 200
            text: name.text
            enabled: wayBlock.interactable
            onClicked: town.selectTownHall()

            TownBlockableButton { id: wayBlock; blockableID: TownBlockableID.GoToTownHallButton }
        }
    }
    PowerUpPanel {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: panel.top; bottomMargin: 12 }
        shown: rollout.open && details.displayed
        types: [InventoryItemType.RetrainWorkers, InventoryItemType.TownTimeWarp, InventoryItemType.EventfulDays]
    }
    PlacePanel {
        id: panel

        readonly property real tile: wide ? 110 : (inner - 10) / 2
        readonly property real helper: helpedAside ? 128 : (inner - 24) / 3

        shown: details.displayed
        icon: "home"
        title: name.text
        description: description.text
        onClosed: details.close()

        FactTile { width: panel.tile; text: perSecond.text; icon: "money"; value: details.moneyPerSecond }
        FactTile { width: panel.tile; text: perSecond.text; icon: "glory"; value: details.gloryPerSecond }

        helped: true
        helpers: [
            DistributeWorkersHelper { width: panel.helper; blockableID: TownBlockableID.DistributeWorkersButton },
            MultiBuildHelper { width: panel.helper },
            HelperButton {
                /// A lesson about something else would leave the power-ups out, with no way to fold them in.
                readonly property bool locked: !block.interactable && !closeBlock.interactable

                width: panel.helper
                portrait: "bag"
                text: powerUps.text
                tint: Theme.glory
                enabled: rollout.open ? closeBlock.interactable : block.interactable
                onClicked: rollout.toggle()
                onLockedChanged: if (locked) rollout.foldIn()

                TownBlockableButton { id: block; blockableID: TownBlockableID.PowerUpRolloutButton }
                TownBlockableButton { id: closeBlock; blockableID: TownBlockableID.PowerUpRolloutCloseButton }
                ScreenPositionSetter { key: ScreenPositionKey.PowerupsTownHallButton }
            }
        ]
    }
}
