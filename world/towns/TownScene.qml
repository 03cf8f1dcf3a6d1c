import QtQuick
import QtQuick3D
import Fernhallow

/// A whole town as its layout describes it. What stands at the places of buildings and people can be replaced, so that
/// views of the game's records stand on them.
Node {
    id: town

    property alias layout: reader.name
    readonly property var plan: reader.plan
    /// People and clutter of higher town levels are not there yet.
    property int level: 1
    /// The look of buildings that nothing else decides on.
    property int visualsLevel: 0

    property Component producer: BuildingPlace { visualsLevel: town.visualsLevel }
    property Component townHall: BuildingPlace { visualsLevel: Math.min(town.visualsLevel, 1) }
    property Component workerBuilding: BuildingPlace { visualsLevel: Math.floor(town.level / 5) }

    TownLayout { id: reader }

    Ground {
        width: 560
        depth: 460
        parts: Assembly { things: town.plan.ground ?? [] }
    }
    Solid { parts: Assembly { things: town.plan.things ?? [] } }
    Repeater3D {
        model: town.plan.producers
        delegate: town.producer
    }
    Repeater3D {
        model: town.plan.townHall
        delegate: town.townHall
    }
    Repeater3D {
        model: town.plan.workerBuilding
        delegate: town.workerBuilding
    }
}
