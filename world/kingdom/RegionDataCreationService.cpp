#include "world/kingdom/RegionDataCreationService.h"

#include "state/kingdom/KingdomDataRepository.h"
#include "world/kingdom/RegionTownsService.h"

namespace Quillmere {

RegionDataCreationService::RegionDataCreationService(KingdomDataRepository& kingdom, RegionDatasRepository& repository,
                                                     const RegionTownsService& towns)
    : _kingdom(kingdom.Data()), _repository(repository), _towns(towns) {
    kingdom.Data().Level.observe(this, &RegionDataCreationService::countTowns);
}

RegionData& RegionDataCreationService::Create(KingdomData& parent, RegionName regionContent) {
    auto region = std::make_shared<RegionData>(regionContent);
    parent.AddRegionData(region);
    _repository.Data().set(int(regionContent), region);
    InitData(parent, *region);
    return *region;
}

void RegionDataCreationService::InitData(KingdomData& parent, RegionData& data) const {
    data.ParentData = &parent;
    _towns.CalculateCurrentNumberOfTowns(data);
}

void RegionDataCreationService::countTowns() const {
    for (RegionData* region : _kingdom.GetRegionDatas())
        _towns.CalculateCurrentNumberOfTowns(*region);
}

}
