import QtQuick
import Fernhallow

/// The panel of the workers' house, with the number of workers and of those who have work.
Item {
    WorkerBuildingDetailsViewHandler { id: details; onEntered: panel.enter() }
    Localized { id: name; key: "workerBuilding.title" }
    Localized { id: description; key: "workerBuilding.description" }
    Localized { id: assigned; key: "workerBuilding.assigned" }
    Localized { id: total; key: "workerBuilding.total" }

    PlacePanel {
        id: panel

        readonly property real tile: wide ? 110 : brief ? 104 : (inner - 10) / 2
        readonly property real helper: helpedAside ? 128 : (inner - 12) / 2

        shown: details.displayed
        icon: "worker"
        title: name.text
        description: description.text
        onClosed: details.close()

        FactTile { width: panel.tile; text: assigned.text; icon: "hammer"; value: details.assigned }
        FactTile { width: panel.tile; text: total.text; icon: "worker"; value: details.total }

        helped: details.townHallUnlocked
        helpers: [
            DistributeWorkersHelper {
                width: panel.helper
                blockableID: TownBlockableID.WorkerBuildingDistributeWorkersButton
            },
            RetrainHelper { width: panel.helper }
        ]
    }
}
