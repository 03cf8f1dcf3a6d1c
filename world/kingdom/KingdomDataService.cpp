#include "world/kingdom/KingdomDataService.h"

#include "production/model/ProducerOutputCalculationService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

KingdomDataService::KingdomDataService(KingdomDataRepository& kingdom, const ProducerOutputCalculationService& output)
    : _kingdom(kingdom.Data()), _output(output) {}

bool KingdomDataService::IsInTown() const { return _kingdom.LoadedScenesData->CurrentTown; }
bool KingdomDataService::IsInRegion() const { return _kingdom.LoadedScenesData->CurrentRegion; }
bool KingdomDataService::WasInTown() const { return _kingdom.LoadedScenesData->LastTownData; }

void KingdomDataService::CalculateKingdomLevel() const {
    int level = 0;
    for (const TownData* town : _kingdom.GetTownDatas())
        if (town->TownBuildData->Built) level += town->Level;
    _kingdom.Level = level;
}

void KingdomDataService::UpdateProducerType(ProducerType type) const {
    for (const RegionData* region : _kingdom.GetRegionDatas())
        UpdateProducerType(type, *region);
}

void KingdomDataService::UpdateProducerType(ProducerType type, const RegionData& region) const {
    for (const TownData* town : region.GetTownDatas())
        UpdateProducerType(type, *town);
}

void KingdomDataService::UpdateProducerType(ProducerType type, const TownData& town) const {
    if (ProducerData* producer = town.GetProducerDataOfLocation(type)) _output.CalculateCurrencyOutput(*producer);
}

}
