import QtQuick
import QtQuick3D
import Fernhallow

/// A town on the map of the kingdom, or the place where it can be built, with its sign. It takes up 24 by 20 metres.
Node {
    id: place

    property alias locationID: town.locationID
    /// A label that replaces the trade bonus on the sign while its property `running` is true.
    property Component runLabel
    /// A component at the upper right corner of a built town's sign.
    property Component mark

    /// The town's landmark.
    property string landmark: "Mill"
    property color roof: Theme.roofs[0]
    property bool sandy: false
    /// The seed of the stones and trees, so that no two places are alike.
    property int seed: 0

    scale: Qt.vector3d(1.4, 1.4, 1.4)

    RegionTownViewModel {
        id: town

        unreachableTownBuildingSpace: wild
        reachableTownBuildingSpace: free
        townUnderConstruction: site
        townBuilt: built
        materialFlight: UIParticleAnimationTemplate {
            particle: "material"
            particleLifetime: 0.8
            endPosition: ScreenPositionKey.BuildingMaterialIcon
        }
    }
    TokenStand {
        id: wildStand

        animated: town.settled
        token: UnreachableTownBuildingSpaceViewModel { id: wild }
        sign: TownSign {
            form: room.form
            token: wild
            title: name.text
            icon: "lock"
            scale: 0.86

            Icon { name: "material"; size: 18 }
            SignText { text: wild.cost; color: wild.affordable ? Theme.text : Theme.deepWarning }
        }
        look: WildSpace { seed: place.seed }
    }
    TokenStand {
        id: freeStand

        animated: town.settled
        token: ReachableTownBuildingSpaceViewModel { id: free }
        sign: TownSign {
            form: room.form
            token: free
            title: name.text
            icon: free.affordable ? "lock-open" : "lock-red"

            Icon { name: "material"; size: 18 }
            SignText { text: free.cost; color: free.affordable ? Theme.text : Theme.deepWarning }
            Icon { name: "time"; size: 18 }
            SignText { text: free.buildTime }
        }
        look: FreeSpace { flagged: free.affordable && !free.locked; animated: free.settled }
    }
    TokenStand {
        id: siteStand

        animated: town.settled
        token: TownUnderConstructionViewModel { id: site }
        sign: TownSign {
            form: room.form
            token: site
            title: name.text
            icon: site.ready ? "check" : site.canSpeedUp ? "diamond" : "time"

            FillBar {
                width: 120
                height: 18
                value: site.progress
                tint: Theme.yes
                text: site.ready ? ready.text : site.remainingTime
            }
            Localized { id: ready; key: "region.ready" }
        }
        look: BuildingSite { progress: site.progress; ready: site.ready }
    }
    TokenStand {
        id: townStand

        animated: town.settled
        token: BuiltTownViewModel { id: built }
        sign: TownSign {
            form: room.form
            token: built
            title: name.text
            number: built.level
            mark: place.mark

            Icon { visible: !run.running; name: "link"; size: 18 }
            SignText { visible: !run.running; text: built.tradeBonus; color: Theme.softText }
            Loader {
                id: run

                readonly property bool running: item?.running ?? false

                sourceComponent: place.runLabel
            }
        }
        look: ToyTown {
            level: built.level
            landmark: place.landmark
            roof: place.roof
            sandy: place.sandy
            seed: place.seed
        }
    }

    component SignText: BodyText { font.pixelSize: Theme.smallText; strong: true }

    Localized { id: name; key: town.nameKey }
    Node { id: front; z: 5.6 }
    Dust { id: dust; radius: 9 }
    function raiseDust() { dust.burst(); }

    readonly property TokenStand stand: [townStand, siteStand, freeStand].find(stand => stand.token.shown) ?? wildStand
    onStandChanged: if (town.settled) raiseDust()

    readonly property Item label: Loader {
        visible: !free.locked || site.shown || built.shown
        opacity: room.placed ? 1 : 0
        enabled: room.placed
        sourceComponent: place.stand.sign

        MapLabel {
            id: room

            anchors: [front]
            node: place.stand
            sizes: place.label.item?.sizes ?? []
        }
    }
}
