#pragma once

#include "core/blocking/BlockableService.h"
#include "state/towns/TownData.h"

namespace Quillmere {

/// The ids by which the tutorial blocks the towns on the kingdom's map.
class RegionTownViewModelBlockableService {
public:
    explicit RegionTownViewModelBlockableService(BlockableService& blocking) : _blocking(blocking) {}

    void AddBlockableIDsForTown(const TownData& town) {
        const QString id = GetTownBlockableID(town);
        _blocking.SetBlockable(id, _blocking.IsBlockableIDBlocked(id));
    }
    void RemoveBlockableIDsForTown(const TownData& town) { _blocking.RemoveBlockable(GetTownBlockableID(town)); }
    bool IsRegionTownViewModelSelectable(const TownData* town) const {
        return !town || !_blocking.IsBlockableIDBlocked(GetTownBlockableID(*town));
    }

    static QString GetTownBlockableID(const TownData& town) { return GetTownBlockableID(town.LocationID); }
    static QString GetTownBlockableID(const QString& locationID) { return "TapTown" + locationID; }

private:
    BlockableService& _blocking;
};

}
