/*
 * Collects what a simulated player gains besides building. On each visit gather() goes through the
 * present, the items, the blueprints and the wonder, and skips those whose gate the lessons have
 * not opened yet. The wonder keeps state between visits: the current season, its config and the
 * sum donated in it, from which grade() is derived. celebrate() stands apart and pays rewards when
 * a town is founded.
 */
#include "devtools/simulation/Gatherer.h"

#include "devtools/simulation/Lessons.h"
#include "devtools/simulation/Milestones.h"
#include "devtools/simulation/SimulatedGame.h"
#include "engine/data/GeneralForm.h"
#include "production/workers/DailyUses.h"
#include "rewards/blueprints/BluePrintService.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/eventfuldays/EventfulDaysService.h"
#include "rewards/granting/RewardService.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/timewarps/TimeWarpService.h"
#include "server/ShippedSeasons.h"

namespace Quillmere {
namespace {

constexpr double LengthOfSeason = 14 * Day;

constexpr struct {
    const char* town;
    const char* lesson;
} Celebrations[] = {
    {"GrasSettingTown3", "MeetTheDragonPopup"},
    {"GrasSettingTownBoss", "BuildSixthTownPopup"},
    {"TropicalSettingTown1", "BuildFirstIslandPopup"},
};

}

int Gatherer::gather(TownData& openTown) {
    if (_lessons.isOpen(UnlockConditionType::DailyBonus)) takePresent();
    if (_lessons.isOpen(UnlockConditionType::MenuPowerUpButton)) useItems(openTown);
    const int bluePrints = _lessons.isOpen(UnlockConditionType::BluePrints) ? finishBluePrints() : 0;
    // The grade is read before and after the donation. A new season resets the donated sum, so the
    // grade can fall, say from 3 to 0; the lower bound of 0 then keeps the blueprints' count from
    // shrinking.
    const int grades = grade();
    if (_lessons.isOpen(UnlockConditionType::Wonder)) helpAtWonder();
    return bluePrints + std::max(0, grade() - grades);
}

void Gatherer::celebrate(const TownData& founded) const {
    for (const auto& [town, lesson] : Celebrations)
        if (founded.LocationID == town)
            _game.get<RewardService>().ClaimReward(_game.config.tutorialsConfig.tutorialRewards.at(lesson));
}

void Gatherer::takePresent() const {
    // There may be no card, so it is tested before it is read.
    const DailyBonusData::Card card = _game.dailyBonus.Data().MonthlyDailyBonusCard;
    if (card && DailyBonusService::IsRewardWaiting(*card)) _game.get<DailyBonusService>().Claim(*card);
}

int Gatherer::finishBluePrints() const {
    int finished = 0;
    // Both steps are tried on every blueprint, and only a change of IsClaimed counts, so one
    // claimed on an earlier visit is not counted again. Claim comes first, so what Assemble
    // changes reaches Claim on the next visit at the earliest.
    for (BluePrint* bluePrint : _game.get<BluePrintService>().All()) {
        const bool wasClaimed = bluePrint->IsClaimed();
        bluePrint->Claim();
        bluePrint->Assemble();
        finished += bluePrint->IsClaimed() && !wasClaimed;
    }
    return finished;
}

void Gatherer::useItems(TownData& openTown) const {
    const auto& inventory = _game.get<InventoryService>();
    const auto& uses = _game.get<DailyUses>();
    // Counts a use only if the player has the item and the day's limit is not reached: with a
    // limit of 3, a third use passes and a fourth does not. The callers grant the effect when this
    // returns true.
    const auto use = [&](InventoryItemType item, UsageType usage) {
        const bool can =
            inventory.GetDataOf(item).Amount > 0 && inventory.GetUseDataOf(item).Uses() < uses.GetUses(usage);
        if (can) inventory.CountUse(item);
        return can;
    };
    const auto leap = [&](TownData& town, double seconds) {
        for (const SoftCurrency currency : {SoftCurrency::Money, SoftCurrency::Glory})
            _game.get<SoftCurrencyService>().AddCurrency(
                town, currency, _game.get<TimeWarpService>().CalculateCurrency(currency, town, seconds));
    };
    const auto& timeWarps = _game.get<TimeWarpService>();
    if (use(InventoryItemType::TownTimeWarp, UsageType::TownTimeWarp))
        leap(openTown, timeWarps.GetTownTimeWarpDuration());
    // One use is counted for the whole region, however many towns leap.
    if (use(InventoryItemType::RegionTimeWarp, UsageType::RegionTimeWarp))
        for (TownData* town : openTown.DataParent->GetTownDatas())
            leap(*town, timeWarps.GetRegionTimeWarpDuration());
    if (use(InventoryItemType::EventfulDays, UsageType::EventfulDays)) _game.get<EventfulDaysService>().GrantBonus();
}

/// Donates the smallest amount as often as the day allows. No other player donates, so this one has the first rank.
void Gatherer::helpAtWonder() {
    // Seasons count from 1: day 0 gives 1, and exactly 14 days give 2.
    const int season = int(_game.clock.now / LengthOfSeason) + 1;
    // This has to come before the donation, which would otherwise be added to the old season's
    // sum.
    if (season != _seasonID) beginSeason(season);
    auto& material = _game.kingdom.Data().TownBuildCurrencyAmount;
    ManagerUseData& uses = _game.managerUses.GetUseData(UsageType::WonderDonate);
    const double most = _game.config.wonderConfig.donationAmounts.front();
    if (material < most || uses.Uses() >= _game.get<DailyUses>().GetUses(UsageType::WonderDonate)) return;
    // A call donates at most once, so reaching the day's limit takes several visits.
    uses.SetUses(uses.Uses() + 1);
    material -= most;
    _donated += most;
}

void Gatherer::beginSeason(int season) {
    // The prize of the ended season is claimed before the fields change, because grade() reads
    // both the old config and the old sum. Without a donation there is no prize, which also covers
    // the very first season. Rank 0 is the first rank.
    if (_donated > 0) {
        const auto* prize = _season.Grades.at(grade()).Rewards.GetWonderRewardConfigOfRank(0);
        if (prize && prize->Reward) _game.get<RewardService>().ClaimReward(*prize->Reward);
    }
    _seasonID = season;
    _season = fromJson<WonderSeasonConfig>(shippedSeason(season).toUtf8());
    _donated = 0;
}

}
