/*
 * Keeps a region's towns by their LocationID, so a second town at the same location is refused,
 * and hands out plain pointers to towns that the map's shared pointers keep alive.
 */
#include "state/kingdom/RegionData.h"

namespace Quillmere {

void RegionData::AddTownData(const std::shared_ptr<TownData>& town) {
    if (Towns.contains(town->LocationID))
        throw std::logic_error(("The region has two towns " + town->LocationID).toStdString());
    Towns.set(town->LocationID, town);
}

std::vector<TownData*> RegionData::GetTownDatas() const {
    std::vector<TownData*> towns;
    for (const auto& [id, town] : Towns)
        towns.push_back(town.get());
    return towns;
}

TownData* RegionData::GetTownDataOfLocation(const QString& locationId) const {
    const auto* town = Towns.find(locationId);
    return town ? town->get() : nullptr;
}

}
