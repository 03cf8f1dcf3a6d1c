/*
 * Carries out cheats by changing the running game's data, partly through the services that normal
 * play uses and partly by writing fields directly. Methods fetch what they need from the container
 * at the moment of the call. Those for a town first ask for the open town, which comes from the
 * kingdom's loaded scenes, and stop when there is none. Adding wonder points is the one cheat that
 * finishes later, after the wonder has loaded.
 */
#include "devtools/cheats/CheatService.h"

#include "core/blocking/BlockableService.h"
#include "core/templates/TemplateRepositories.h"
#include "engine/container/Container.h"
#include "engine/data/EnumNames.h"
#include "events/wonders/model/WonderRepository.h"
#include "production/currencies/HardCurrencyService.h"
#include "production/currencies/SoftCurrencyService.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/views/SelectedProducer.h"
#include "progression/tutorial/TutorialService.h"
#include "progression/vip/VIPService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/granting/RewardService.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/timewarps/TimeWarpService.h"
#include "state/ConfigService.h"
#include "state/features/BossTownDataRepository.h"
#include "state/features/InventoryData.h"
#include "state/features/ManagerUseData.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

KingdomData& CheatService::kingdom() const { return _game.get<KingdomDataRepository>().Data(); }

// Null while no town is open, so callers check it before use.
TownData* CheatService::openTown() const { return kingdom().LoadedScenesData->CurrentTown; }

void CheatService::AddMoneyToCurrentTown(double amount) {
    if (TownData* town = openTown()) _game.get<SoftCurrencyService>().AddCurrency(*town, SoftCurrency::Money, amount);
}

void CheatService::AddWorkersToCurrentTown() {
    if (TownData* town = openTown())
        _game.get<SoftCurrencyService>().AddCurrency(*town, SoftCurrency::Worker, _settings.WorkersPerTick);
}

void CheatService::AddLevelToCurrentTown() {
    TownData* town = openTown();
    if (!town) return;
    const double threshold = _game.get<ConfigService>().TownLayoutGloryToLevel(*town, town->Level);
    // The difference may be negative. With a threshold of 100, a glory of 30 gives 71 and a glory
    // of 150 gives -49, and both end at 101.
    const double missing = threshold - town->GetCurrency(SoftCurrency::Glory) + 1;
    _game.get<SoftCurrencyService>().AddCurrency(*town, SoftCurrency::Glory, missing);
}

void CheatService::AddDiamonds(double amount) { _game.get<HardCurrencyService>().AddHardCurrency(amount); }

void CheatService::AddWonderPoints(int points) {
    // The task and the points are parameters because a coroutine keeps its parameters until it
    // ends. Captures would belong to the lambda object, which is gone once this statement is over.
    _game.get<AsyncProcessor>().start([](Task<Wonder*> loading, int points) -> Routine {
        const Wonder* wonder = co_await loading;
        wonder->CurrentSeason.get()->CurrentDonatedCurrency += points;
    }(_game.get<WonderRepository>().GetWonder(), points));
}

void CheatService::AddBuildingMaterial() {
    // The material belongs to the kingdom, not to a region, but it's given only while a region is
    // current.
    if (kingdom().LoadedScenesData->CurrentRegion)
        kingdom().TownBuildCurrencyAmount += _settings.BuildingMaterialPerClick;
}

void CheatService::RemoveCurrenciesExeptGloryAndBuildingmaterial() {
    // Asks for exactly the amount in stock, so nothing is left. This happens even without an open
    // town; only money and workers need one.
    _game.get<HardCurrencyService>().RequestHardCurrency(kingdom().HardCurrencyStock);
    if (TownData* town = openTown())
        for (const SoftCurrency currency : {SoftCurrency::Money, SoftCurrency::Worker})
            _game.get<SoftCurrencyService>().RequestCurrency(*town, currency, town->GetCurrency(currency));
}

void CheatService::TimeWarpRegionFor(float seconds) {
    const RegionData* region = kingdom().LoadedScenesData->CurrentRegion;
    if (!region) return;
    // Covers all towns of the region, not just the open one. Workers are left out.
    for (TownData* town : region->GetTownDatas())
        for (const SoftCurrency currency : {SoftCurrency::Money, SoftCurrency::Glory}) {
            // Worked out for each town and currency from the town's state at that moment, then
            // added at once.
            const double earned = _game.get<TimeWarpService>().CalculateCurrency(currency, *town, seconds);
            _game.get<SoftCurrencyService>().AddCurrency(*town, currency, earned);
        }
}

void CheatService::AddLevelToSelectedProducer(int levelsToAdd) {
    const TownData* town = openTown();
    // The selection is looked up only with an open town, and it may still be null when no producer
    // is selected.
    if (ProducerData* producer = town ? selectedProducer(*town) : nullptr)
        _game.get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(*producer, levelsToAdd);
}

void CheatService::UnlockManagerForCurrentTown() {
    TownData* town = openTown();
    if (!town) return;
    town->SetDistributeWorkersUnlocked(true);
    town->MultiBuildUnlocked = true;
    town->TownHallUnlocked = true;
}

void CheatService::UnlockAllBlockables() { _game.get<BlockableService>().ToggleBlockOfEverything(false, false); }

void CheatService::UnlockAllBlockablesExceptDefaultUnblocks() {
    _game.get<BlockableService>().ToggleBlockOfEverything(false, true);
}

void CheatService::BlockAll() { _game.get<BlockableService>().ToggleBlockOfEverything(true, true); }

void CheatService::SolveTutorial() { _game.get<TutorialService>().SolveTutorials(); }

void CheatService::AddInventoryItems() {
    // Goes through the enum's values, so a new item type is included without a change here.
    for (const InventoryItemType type : enumValues<InventoryItemType>())
        _game.get<InventoryService>().GetDataOf(type).Amount += 1;
}

void CheatService::AddBlueprint() { _game.get<RewardService>().ClaimReward(RewardType::ProducerCardFragment, 1); }

void CheatService::AddBlueprints() { _game.get<RewardService>().ClaimReward(RewardType::ProducerCardFragment, 10); }

void CheatService::ResetUses() {
    for (const auto& [key, uses] : _game.get<ManagerUseDatasRepository>().Data())
        uses->SetUses(0);
}

void CheatService::AddVIPPoints(int points) {
    VIPService& vip = _game.get<VIPService>();
    // SetPoints takes the new total, so the current points are added first.
    vip.SetPoints(vip.Points() + points);
}

void CheatService::RemoveAllVIPPoints() { _game.get<VIPService>().SetPoints(0); }

// The bonus is given in seconds: 1 day is 86,400. The product is an int before it becomes a float,
// so `days` must not exceed 24,855.
void CheatService::AddDaysToPremium(int days) { _game.get<PremiumTimeService>().GrantBonus(float(days * 86'400)); }

void CheatService::ResetBossTownTimerOfCurrentTown() {
    const TownData* town = openTown();
    if (!town) return;
    const TownTemplate* layout = _game.get<TownTemplateRepository>().GetTemplateOfLocation(town->LocationID);
    // Towns without a template and ordinary towns have no boss data to reset.
    if (!layout || layout->BossTownType == BossTownType::Unset) return;
    // The run counts as over once its reset time is reached, so the current time ends it.
    _game.get<BossTownDataRepository>().Data().GetBossTownData(layout->BossTownType).TimeOfReset =
        TimeSyncService::Instance().Now();
}

void CheatService::ResetBossTownRewards() {
    // Applies to all stored boss towns, whichever town is open.
    for (const auto& boss : _game.get<BossTownDataRepository>().Data().Data()) {
        boss->ResetRewardClaimed();
        boss->NextSettingUnlocked = false;
        // The starting level depends on the type of boss town, so it's read from the configuration
        // again.
        boss->CurrentInfinitRewardLevelCondition =
            _game.get<ConfigService>().BossTownInfiniteRewardMinLevel(boss->BossTownType);
    }
}

void CheatService::UnlockNextSetting() {
    const auto& bosses = _game.get<BossTownDataRepository>().Data().Data();
    // Finds the first locked entry in stored order. Each call unlocks one more, and a call after
    // the last one changes nothing.
    const auto locked = std::ranges::find_if(bosses, [](const auto& boss) { return !boss->NextSettingUnlocked; });
    if (locked != bosses.end()) (*locked)->NextSettingUnlocked = true;
}

}
