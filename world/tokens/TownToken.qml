import QtQuick
import QtQuick3D
import Fernhallow

/// A town on the map of the kingdom, or the place where it can be built, with its sign. It takes up 17 by 14 metres.
Node {
    id: place

    property alias locationID: town.locationID

    readonly property int seed: parseInt(locationID.match(/\d+/) ?? 8)
    readonly property bool sandy: locationID.startsWith("Tropical")
    /// What each town is known for.
    readonly property string landmark: ({
        GrasSettingTown1: "Mill", GrasSettingTown2: "Smith", GrasSettingTown3: "SheepYard", GrasSettingTown4: "Fisher",
        GrasSettingTown5: "Alchemist", GrasSettingTown6: "Inventor", GrasSettingTown7: "Bank",
        GrasSettingTownBoss: "Mine", TropicalSettingTown1: "Fisher", TropicalSettingTown2: "Artist",
        TropicalSettingTown3: "Medic", TropicalSettingTown4: "Tailor", TropicalSettingTown5: "Tavern",
        TropicalSettingTown6: "Church", TropicalSettingTownBoss: "Casino"
    })[locationID] ?? "Mill"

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
        token: UnreachableTownBuildingSpaceViewModel { id: wild }

        WildSpace { seed: place.seed }
    }
    TokenStand {
        token: ReachableTownBuildingSpaceViewModel { id: free }

        FreeSpace { flagged: free.affordable && !free.locked; immediately: free.immediately }
    }
    TokenStand {
        token: TownUnderConstructionViewModel { id: site }

        BuildingSite { progress: site.progress; ready: site.ready }
    }
    TokenStand {
        token: BuiltTownViewModel { id: built }

        ToyTown { level: built.level; landmark: place.landmark; seed: place.seed; sandy: place.sandy }
    }

    Node { id: front; z: 5.6 }
    Localized { id: name; key: town.nameKey }

    readonly property Item label: Loader {
        visible: !free.locked || site.shown || built.shown
        sourceComponent: built.shown ? builtSign : site.shown ? siteSign : free.shown ? freeSign : wildSign

        MapLabel { node: front }
    }

    Component {
        id: wildSign

        TownSign {
            title: name.text
            icon: "lock"
            opacity: 0.85
            onClicked: wild.tap()

            Icon { name: "material"; size: 18 }
            BodyText { text: wild.cost; font.pixelSize: 15; strong: true; color: wild.affordable ? Theme.text : Theme.warning }
        }
    }
    Component {
        id: freeSign

        TownSign {
            title: name.text
            icon: free.affordable ? "lock-open" : "lock-red"
            onClicked: free.tap()

            Icon { name: "material"; size: 18 }
            BodyText { text: free.cost; font.pixelSize: 15; strong: true; color: free.affordable ? Theme.text : Theme.warning }
            Icon { name: "time"; size: 18 }
            BodyText { text: free.buildTime; font.pixelSize: 15; strong: true }
        }
    }
    Component {
        id: siteSign

        TownSign {
            title: name.text
            icon: site.ready ? "check" : site.canSpeedUp ? "diamond" : "time"
            onClicked: site.tap()

            FillBar { width: 120; height: 18; value: site.progress; tint: Theme.yes; text: site.ready ? ready.text : site.remainingTime }
            Localized { id: ready; key: "region.ready" }
        }
    }
    Component {
        id: builtSign

        TownSign {
            title: name.text
            number: built.level
            onClicked: built.tap()

            Icon { name: "link"; size: 18 }
            BodyText { text: built.tradeBonus; font.pixelSize: 15; strong: true; color: Theme.softText }
        }
    }
}
