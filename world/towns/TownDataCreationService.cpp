#include "world/towns/TownDataCreationService.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/time/TimeSyncService.h"
#include "engine/data/EnumNames.h"
#include "production/chains/TradeCalculationService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/kingdom/KingdomDataService.h"
#include "world/kingdom/RegionTownsService.h"
#include "world/towns/TownHallService.h"
#include "world/towns/TownLevelService.h"

namespace Quillmere {

/// Recomputes all values that depend on one town.
class TownDataCreationService::Recalculation : public Listener {
public:
    Recalculation(const TownDataCreationService& services, TownData& town) : _services(services), _town(town) {
        using Town = TownData::ObservableOptions;
        town.addObserver(Town::GloryAdded, this, &Recalculation::checkLevelUp);
        town.Level.observe(this, &Recalculation::followLevel);
        services._kingdom.Data().TownBuildCurrencyAmount.observe(this, &Recalculation::checkBuildingPossible);
    }

private:
    void checkLevelUp() { _services._levels.CheckLevelUp(_town); }
    void followLevel() {
        _services._kingdomService.CalculateKingdomLevel();
        _services._trade.CalculateTradePower(_town);
        _services._trade.CalculateTradeBonus(_town);
        _services._townHalls.CheckTownHallUnlocked(_town);
    }
    void checkBuildingPossible() { _services._regionTowns.CheckTownBuildingPossible(_town); }

    const TownDataCreationService& _services;
    TownData& _town;
};

TownDataCreationService::TownDataCreationService(KingdomDataRepository& kingdom, TownDatasRepository& repository,
                                                 const ConfigService& config, const MessagingService& messages,
                                                 const TownLevelService& levels, RegionTownsService& regionTowns,
                                                 const KingdomDataService& kingdomService,
                                                 const TradeCalculationService& trade, const TownHallService& townHalls)
    : _kingdom(kingdom),
      _repository(repository),
      _config(config),
      _messages(messages),
      _levels(levels),
      _regionTowns(regionTowns),
      _kingdomService(kingdomService),
      _trade(trade),
      _townHalls(townHalls) {}

TownDataCreationService::~TownDataCreationService() = default;

TownData& TownDataCreationService::Create(RegionData& parent, const QString& townLocationId) {
    auto town = std::make_shared<TownData>(townLocationId);
    town->DataParent = &parent;
    parent.AddTownData(town);
    _repository.AddTownData(enumName(parent.RegionID), townLocationId, town);
    town->SetCurrency(SoftCurrency::Money, _config.TownTemplateStartMoney(*town));
    town->SetCurrency(SoftCurrency::Worker, _config.TownTemplateStartWorker(*town));
    checkBuiltOnStart(*town);
    InitData(parent, *town);
    return *town;
}

void TownDataCreationService::checkBuiltOnStart(TownData& town) const {
    if (!_config.TownTemplateBuildOnStart(town)) return;
    TownBuildData& building = *town.TownBuildData;
    town.Level = 0;
    building.Built = true;
    building.ReadyToFinishBuild = true;
    building.BuildingStarted = true;
    building.EnoughCurrencyToBuild = true;
    building.TimeTownBuildingIsFinished = building.TimeBuildingStarted = TimeSyncService::Instance().Now();
}

void TownDataCreationService::InitData(RegionData& parent, TownData& data) {
    data.DataParent = &parent;
    _levels.InitTownLevel(data);
    // From here on, every new level of this town updates the other towns.
    _recalculations.push_back(std::make_unique<Recalculation>(*this, data));
    _regionTowns.StartCheckBuildingFinished(data);
    _regionTowns.CheckTownBuildingPossible(data);
    invokeEvents(data);
}

void TownDataCreationService::invokeEvents(TownData& town) const {
    _messages.Broadcast(TownEvents::TownLevelChanged, town);
    if (town.TownBuildData->BuildingStarted) _messages.Broadcast(TownEvents::TownStartedBuilding, town);
    if (town.TownBuildData->ReadyToFinishBuild) _messages.Broadcast(TownEvents::TownFinishedBuilding, town);
}

}
