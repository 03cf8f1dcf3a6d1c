#include "production/model/TownService.h"

#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <algorithm>

namespace Quillmere {
namespace {

/// Clears the selection unless it is a producer, whose empty plot stays selected.
void deselectAllButProducers(ObjectSelectionData& selection) {
    const QString& id = selection.SelectedObjectSelectableID;
    if (selection.SelectedObject && id != "TownHall" && !id.startsWith("WorkerBuilding")) return;
    selection.SelectedObjectSelectableID = "";
    selection.SelectedObject = nullptr;
}

}

TownService::TownService(KingdomDataRepository& kingdom, const ConfigService& config)
    : _kingdom(kingdom.Data()), _config(config) {}

void TownService::CalculateProductionPerSecond(TownData& town) const {
    double money = 0;
    double glory = 0;
    for (const auto& [type, producer] : town.Producers) {
        if (producer->OutputLevel <= 0 || !(producer->LabourNeededPerTick > 0)) continue;
        const double ticks = std::max(0., producer->ConstantLabourPerSecond()) / producer->LabourNeededPerTick;
        money += ticks * std::max(0., producer->ConstantMoneyPerTick());
        glory += ticks * std::max(0., producer->ConstantGloryPerTick());
    }
    town.MoneyProductionPerSecond = money;
    town.GloryProductionPerSecond = glory;
}

void TownService::CalculateProductionPerSecond() const {
    for (TownData* town : _kingdom.GetTownDatas())
        CalculateProductionPerSecond(*town);
}

std::vector<TownData*> TownService::GetBuiltTownsExceptCurrent() const {
    std::vector<TownData*> towns = _kingdom.GetTownDatas();
    std::erase_if(towns, [&](const TownData* town) {
        return !town->TownBuildData->Built || town == _kingdom.LoadedScenesData->CurrentTown;
    });
    return towns;
}

void TownService::Reset(TownData& town) const {
    town.SetCurrency(SoftCurrency::Glory, 0);
    town.SetCurrency(SoftCurrency::Money, _config.TownTemplateStartMoney(town));
    town.SetCurrency(SoftCurrency::Worker, _config.TownTemplateStartWorker(town));
    town.Level = 0;
    town.SetDistributeWorkersUnlocked(false);
    town.TownHallUnlocked = false;
    town.MultiBuildUnlocked = false;
    town.MoneyProductionPerSecond = 0;
    town.GloryProductionPerSecond = 0;
    deselectAllButProducers(*town.ObjectSelectionData);
    town.OfflineTimeEarnings->Clear();
    for (auto* totals : {&town.TotalEarnedCurrencies, &town.TotalSpentCurrencies})
        for (auto& [currency, total] : *totals)
            total = 0;
    town.LevelUpBonusData->LevelOfLastBonus = 0;
}

}
