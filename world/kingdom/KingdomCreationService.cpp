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

#include <algorithm>

namespace Quillmere {
namespace {

template<class Key, class Value, class Condition>
void removeUnless(Condition isListed, OrderedMap<Key, Value>& records) {
    for (const auto& [key, record] : OrderedMap(records))
        if (!isListed(key)) records.remove(key);
}

}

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
    leaveOutUnlisted();
    for (RegionName name : enumValues<RegionName>())
        if (name != RegionName::Undefinied)
            if (const RegionTemplate* region = _regionTemplates.GetTemplateOfType(name)) createRegion(*region);
    _roads.CreateTradeNetwork();
    _kingdomService.CalculateKingdomLevel();
}

/// Leaves out records of buildings and towns that are not in the content, because an update has removed them or a newer
/// game has added them. The repositories keep such records and save them unchanged.
void KingdomCreationService::leaveOutUnlisted() {
    removeUnless([this](RegionName region) { return _regionTemplates.GetTemplateOfType(region); }, _kingdom.Regions);
    for (RegionData* region : _kingdom.GetRegionDatas()) {
        const QStringList& listed = _regionTemplates.GetTemplateOfType(region->RegionID)->TownLocationIDs;
        removeUnless([&](const QString& town) { return listed.contains(town); }, region->Towns);
    }
    for (TownData* town : _kingdom.GetTownDatas()) {
        const auto& listed = _townTemplates.GetTemplateOfLocation(town->LocationID)->LayoutTemplate.ProducerTypes;
        removeUnless([&](int type) { return std::ranges::count(listed, ProducerType(type)); }, town->Producers);
    }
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
