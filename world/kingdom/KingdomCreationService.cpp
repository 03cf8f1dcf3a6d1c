#include "world/kingdom/KingdomCreationService.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/data/EnumNames.h"
#include "production/chains/ProductionChainCreationService.h"
#include "production/chains/TradeRoadCreationService.h"
#include "production/model/ProducerDataCreationService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/kingdom/KingdomDataService.h"
#include "world/kingdom/RegionDataCreationService.h"
#include "world/towns/TownDataCreationService.h"
#include "world/towns/TownHallService.h"

namespace Quillmere {

KingdomCreationService::KingdomCreationService(
    KingdomDataRepository& kingdom, const RegionTemplateRepository& regionTemplates,
    const TownTemplateRepository& townTemplates, RegionDataCreationService& regions, TownDataCreationService& towns,
    ProducerDataCreationService& producers, ProductionChainCreationService& chains, TradeRoadCreationService& roads,
    const TownHallService& townHalls, const KingdomDataService& kingdomService)
    : _kingdom(kingdom.Data()),
      _regionTemplates(regionTemplates),
      _townTemplates(townTemplates),
      _regions(regions),
      _towns(towns),
      _producers(producers),
      _chains(chains),
      _roads(roads),
      _townHalls(townHalls),
      _kingdomService(kingdomService) {}

void KingdomCreationService::CreateKingdom() {
    for (RegionName name : enumValues<RegionName>())
        if (name != RegionName::Undefinied)
            if (const RegionTemplate* region = _regionTemplates.GetTemplateOfType(name)) createRegion(*region);
    _roads.CreateTradeNetwork();
    _kingdomService.CalculateKingdomLevel();
}

void KingdomCreationService::createRegion(const RegionTemplate& region) {
    RegionData* data = _kingdom.GetRegionDataOfType(region.RegionContent);
    if (data)
        _regions.InitData(_kingdom, *data);
    else
        data = &_regions.Create(_kingdom, region.RegionContent);
    for (const QString& locationID : region.TownLocationIDs)
        createProducers(createTown(*data, locationID));
    for (const QString& locationID : region.TownLocationIDs)
        _townHalls.CheckTownHallUnlocked(*data->GetTownDataOfLocation(locationID));
}

TownData& KingdomCreationService::createTown(RegionData& region, const QString& locationID) {
    TownData* town = region.GetTownDataOfLocation(locationID);
    if (!town) return _towns.Create(region, locationID);
    _towns.InitData(region, *town);
    return *town;
}

void KingdomCreationService::createProducers(TownData& town) {
    for (ProducerType type : _townTemplates.GetTemplateOfLocation(town.LocationID)->LayoutTemplate.ProducerTypes) {
        if (ProducerData* producer = town.GetProducerDataOfLocation(type))
            _producers.InitData(town, *producer);
        else
            _producers.Create(town, type);
    }
    _chains.CreateProductionChainOf(town);
}

}
