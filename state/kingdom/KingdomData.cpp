/*
 * Answers questions about a kingdom by walking its regions and their towns, and names the fields
 * that go into its own record. Lookups return null when nothing matches, and the pointers handed
 * out stay owned by the kingdom's tree.
 */
#include "state/kingdom/KingdomData.h"

#include "engine/data/EnumNames.h"

namespace Quillmere {

int KingdomData::PureKingdomLevel() const {
    int level = Level;
    // Level counts built towns only, so an unbuilt boss town must not be subtracted. With Level
    // 12, one boss town built at level 3 and the other unbuilt, the result is 9.
    for (const char* bossTown : {"GrasSettingTownBoss", "TropicalSettingTownBoss"}) {
        const TownData* town = GetTownDataOfLocation(bossTown);
        if (town && town->TownBuildData->Built) level -= town->Level;
    }
    return level;
}

void KingdomData::AddRegionData(const std::shared_ptr<RegionData>& region) {
    if (Regions.contains(region->RegionID))
        throw std::logic_error(("The kingdom has two regions " + enumName(region->RegionID)).toStdString());
    Regions.set(region->RegionID, region);
}

std::vector<RegionData*> KingdomData::GetRegionDatas() const {
    std::vector<RegionData*> regions;
    for (const auto& [id, region] : Regions)
        regions.push_back(region.get());
    return regions;
}

RegionData* KingdomData::GetRegionDataOfType(RegionName region) const {
    const auto* found = Regions.find(region);
    return found ? found->get() : nullptr;
}

TownData* KingdomData::GetTownDataOfLocation(const QString& locationId) const {
    for (const auto& [id, region] : Regions)
        if (TownData* town = region->GetTownDataOfLocation(locationId)) return town;
    return nullptr;
}

std::vector<TownData*> KingdomData::GetTownDatas() const {
    std::vector<TownData*> towns;
    for (const auto& [id, region] : Regions)
        for (const auto& [location, town] : region->Towns)
            towns.push_back(town.get());
    return towns;
}

// Regions, tutorial, scenes, selection and camera are left out, because KingdomDataRepository
// links them from records of their own. Level is not stored here either.
void KingdomData::describe(Members& members) {
    members("DateSinceLastSave", DateSinceLastSave);
    members("HardCurrencyStock", HardCurrencyStock);
    members("TapButtonTapped", TapButtonTapped);
    members("TownBuildCurrencyAmount", TownBuildCurrencyAmount);
    members("_userData", UserData);
    members("_actionEventsPlayed", ActionEventsPlayed);
}

}
