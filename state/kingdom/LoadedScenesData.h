#pragma once

#include "core/kinds/RegionName.h"
#include "core/observable/Observable.h"
#include "engine/data/Members.h"

#include <QStringList>

namespace Quillmere {

class RegionData;
class TownData;

/// The scenes that are open, and the town and region that were opened last. Only the ids are saved.
class LoadedScenesData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "LoadedScenes";
    static constexpr RecordLayout Layout{"LoadedScenesData", 1};
    struct ObservableOptions {
        static inline const QString TownLoaded = QStringLiteral("townLoaded");
        static inline const QString RegionLoaded = QStringLiteral("regionLoaded");
    };

    QString CurrentTownLocationID;
    QString LastTownLocationID;
    RegionName CurrentRegionLocationID = RegionName::Undefinied;
    RegionName LastRegionLocationID = RegionName::Undefinied;

    /// None while the map of the kingdom is open.
    Observable<TownData*> CurrentTown{this, ObservableOptions::TownLoaded};
    Observable<RegionData*> CurrentRegion{this, ObservableOptions::RegionLoaded};
    TownData* LastTownData = nullptr;
    RegionData* LastRegion = nullptr;

    /// Scenes that stay when the view changes, and the others.
    QStringList LoadedBaseScenes;
    QStringList LoadedScenes;
    /// Scenes that were opened on top of others; going back closes the last of them.
    std::vector<QStringList> NavigationStack;

    void describe(Members& members) {
        members("CurrentTownLocationID", CurrentTownLocationID);
        members("LastTownLocationID", LastTownLocationID);
        members.number("CurrentRegionLocationID", CurrentRegionLocationID);
        members.number("LastRegionLocationID", LastRegionLocationID);
    }
};

}
