#include "world/kingdom/RegionTownsService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/templates/TemplateRepositories.h"
#include "core/time/TimeSyncService.h"
#include "production/chains/TradeNetworkData.h"
#include "state/ConfigService.h"
#include "state/features/BossTownDataRepository.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>

namespace Quillmere {
namespace {

constexpr double SecondsBetweenChecks = 0.33;

int builtTowns(const std::vector<TownData*>& towns) {
    return std::ranges::count_if(towns, [](const TownData* town) -> bool { return town->TownBuildData->Built; });
}

double sumOf(const std::vector<TownData*>& towns, TownData::CurrencyAmounts TownData::*totals, SoftCurrency currency) {
    double sum = 0;
    for (const TownData* town : towns)
        if (const double* total = (town->*totals).find(currency)) sum += *total;
    return sum;
}

}

RegionTownsService::RegionTownsService(Routines& routines, const MessagingService& messages,
                                       const TownTemplateRepository& towns, const RegionTemplateRepository& regions,
                                       const ConfigService& config, KingdomDataRepository& kingdom,
                                       BossTownDataRepository& bossTowns)
    : _constructions(routines),
      _messages(messages),
      _towns(towns),
      _regions(regions),
      _config(config),
      _kingdom(kingdom.Data()),
      _bossTowns(bossTowns) {}

void RegionTownsService::CheckTownBuildingPossible(TownData& town) const {
    town.TownBuildData->EnoughCurrencyToBuild = _kingdom.TownBuildCurrencyAmount >= _config.TownTemplateBuildCost(town);
}

void RegionTownsService::StartBuildingTown(TownData& town) {
    TownBuildData& building = *town.TownBuildData;
    if (!building.EnoughCurrencyToBuild || building.BuildingStarted || building.Built) return;
    _kingdom.TownBuildCurrencyAmount -= _config.TownTemplateBuildCost(town);
    building.TimeBuildingStarted = TimeSyncService::Instance().Now();
    building.TimeTownBuildingIsFinished = building.TimeBuildingStarted.addSeconds(_config.TownTemplateBuildTime(town));
    building.BuildingStarted = true;
    CalculateCurrentNumberOfTowns(*town.DataParent);
    StartCheckBuildingFinished(town);
    _messages.Broadcast(TownEvents::TownStartedBuilding, town);
}

void RegionTownsService::StartCheckBuildingFinished(TownData& town) {
    if (town.TownBuildData->BuildingStarted && !town.TownBuildData->ReadyToFinishBuild)
        _constructions.start(watchConstruction(town));
}

Routine RegionTownsService::watchConstruction(TownData& town) const {
    TownBuildData& building = *town.TownBuildData;
    while (!building.ReadyToFinishBuild) {
        building.ReadyToFinishBuild = building.TimeTownBuildingIsFinished <= TimeSyncService::Instance().Now();
        co_await seconds(SecondsBetweenChecks);
    }
    _messages.Broadcast(TownEvents::TownFinishedBuilding, town);
}

void RegionTownsService::FinishBuildingTown(TownData& town) const {
    if (!town.TownBuildData->ReadyToFinishBuild || town.TownBuildData->Built) return;
    town.Level = 0;
    town.TownBuildData->Built = true;
    _messages.Broadcast(TownEvents::TownLevelChanged, town);
}

void RegionTownsService::FinishBuildingTownWithDiamonds(TownData& town) const {
    if (town.TownBuildData->Built) return;
    if (!town.TownBuildData->ReadyToFinishBuild) {
        town.TownBuildData->ReadyToFinishBuild = true;
        _messages.Broadcast(TownEvents::TownFinishedBuilding, town);
    }
    FinishBuildingTown(town);
}

bool RegionTownsService::HasTownBuildingSpaceBuiltNeighbors(const TownData& town) const {
    return std::ranges::any_of(_kingdom.TradeNetwork->GetOutputRoads(town.LocationID),
                               [](const TradeRoadData* road) -> bool { return road->EndTown.TownBuildData->Built; });
}

QStringList RegionTownsService::CreateListOfUnbuiltBuildingSpaceNeighbors(const TownData& town) const {
    QStringList names;
    for (const TradeRoadData* road : _kingdom.TradeNetwork->GetOutputRoads(town.LocationID))
        if (!road->EndTown.TownBuildData->Built)
            names << _towns.GetTemplateOfLocation(road->EndTown.LocationID)->NameLocalisationKey;
    return names;
}

bool RegionTownsService::TownBuildingLocked(const TownData& town) const {
    if (_config.TownTemplateBuildingLocked(town)) return true;
    const BossTownType guard = _regions.GetTemplateOfType(town.DataParent->RegionID)->BossTownOfPreviousRegion;
    return guard != BossTownType::Unset && !_bossTowns.Data().GetBossTownData(guard).NextSettingUnlocked;
}

double RegionTownsService::TotalMoneyEarned() const {
    return sumOf(_kingdom.GetTownDatas(), &TownData::TotalEarnedCurrencies, SoftCurrency::Money);
}

double RegionTownsService::TotalWorkersSpent() const {
    return sumOf(_kingdom.GetTownDatas(), &TownData::TotalSpentCurrencies, SoftCurrency::Worker);
}

double RegionTownsService::CurrentMaxLevelOfTowns() const {
    int level = -1;
    for (const TownData* town : _kingdom.GetTownDatas())
        level = std::max<int>(level, town->Level);
    return level;
}

int RegionTownsService::CurrentNumberOfBuiltTowns() const { return builtTowns(_kingdom.GetTownDatas()); }

void RegionTownsService::CalculateCurrentNumberOfTowns(RegionData& region) const {
    region.CurrentNumberOfTowns = builtTowns(region.GetTownDatas());
}

}
