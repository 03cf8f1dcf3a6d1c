#pragma once

#include "core/kinds/RegionName.h"
#include "state/towns/TownData.h"

namespace Quillmere {

class KingdomData;

/// A region of the kingdom with its towns, which are saved by their own repository.
class RegionData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "RegionDatas";
    static constexpr RecordLayout Layout{"RegionData", 2};
    struct ObservableOptions {
        static inline const QString CurrentNumberOfTowns = QStringLiteral("CurrentNumberOfTowns");
    };

    /// An empty record, to be filled from its stored form.
    RegionData() = default;
    explicit RegionData(RegionName region) : RegionID(region) {}

    RegionName RegionID = RegionName::Undefinied;
    KingdomData* ParentData = nullptr;
    /// The number of towns that are built.
    Observable<int> CurrentNumberOfTowns{this, ObservableOptions::CurrentNumberOfTowns};

    OrderedMap<QString, std::shared_ptr<TownData>> Towns;
    /// Throws when the region has a town at this location already.
    void AddTownData(const std::shared_ptr<TownData>& town);
    std::vector<TownData*> GetTownDatas() const;
    /// Null when there is no such town.
    TownData* GetTownDataOfLocation(const QString& locationId) const;

    void describe(Members& members) { members.number("RegionID", RegionID); }
};

}
