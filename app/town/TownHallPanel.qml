import QtQuick
import Fernhallow

/// The panel of the town hall, and the button to it while nothing is selected.
Item {
    TownDetailsViewHandler { id: town; onEntered: way.enter() }
    TownHallDetailsViewHandler {
        id: details

        onEntered: panel.enter()
        onDisplayedChanged: rollout.foldIn()
    }
    PowerUpRollout { id: rollout }
    BackActionRegistrar { active: rollout.open; onBack: rollout.foldIn() }
    Localized { id: powerUps; key: "powerUps.title" }
    Localized { id: name; key: "townHall.title" }
    Localized { id: description; key: "townHall.description" }
    Localized { id: moneyWord; key: "townHall.money" }
    Localized { id: gloryWord; key: "townHall.glory" }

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
        /// If the tutorial blocks both buttons, the panel of power-ups could not be closed any more.
        readonly property bool locked: !openBlock.interactable && !closeBlock.interactable

        shown: rollout.open && details.displayed
        backEnabled: closeBlock.interactable
        types: [InventoryItemType.RetrainWorkers, InventoryItemType.TownTimeWarp, InventoryItemType.EventfulDays]
        onClosed: rollout.foldIn()
        onLockedChanged: if (locked) rollout.foldIn()

        TownBlockableButton { id: closeBlock; blockableID: TownBlockableID.PowerUpRolloutCloseButton }
    }
    PlacePanel {
        id: panel

        readonly property real tile: brief ? 104 : 110
        readonly property real helper: helpedAside ? (low ? 120 : 128) : (inner - 24) / 3

        shown: details.displayed && !rollout.open
        icon: "home"
        title: name.text
        description: description.text
        onClosed: details.close()

        FactTile { width: panel.tile; text: moneyWord.text; icon: "money"; value: details.moneyPerSecond }
        FactTile { width: panel.tile; text: gloryWord.text; icon: "glory"; value: details.gloryPerSecond }

        helped: true
        helpers: [
            DistributeWorkersHelper { width: panel.helper; blockableID: TownBlockableID.DistributeWorkersButton },
            MultiBuildHelper { width: panel.helper },
            HelperButton {
                width: panel.helper
                portrait: "bag"
                text: powerUps.text
                tint: Theme.glory
                enabled: openBlock.interactable
                onClicked: if (!rollout.open) rollout.toggle()

                TownBlockableButton { id: openBlock; blockableID: TownBlockableID.PowerUpRolloutButton }
                ScreenPositionSetter { key: ScreenPositionKey.PowerupsTownHallButton }
            }
        ]
    }
}
