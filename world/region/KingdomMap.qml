import QtQuick
import QtQuick3D
import Fernhallow

/// The map of the kingdom with its regions. What stands at the towns' places is up to whoever shows it.
Node {
    id: map

    readonly property alias plan: layout.plan
    property Component town: Node {}

    SceneLayout { id: layout; folder: "regions"; name: "MainRegion" }

    Ground {
        y: -0.2
        width: 900
        depth: 900
        color: Theme.water
        patches: Theme.waves
    }
    Repeater3D {
        model: map.plan.regions
        Node {
            id: region

            required property var modelData

            Solid { parts: Assembly { things: region.modelData.ground } castsShadows: false }
            Solid { parts: Assembly { things: region.modelData.things } }
            Repeater3D {
                model: region.modelData.towns
                delegate: map.town
            }
        }
    }
}
