/*
 * Keeps a record of unpaid earnings for each town and pays it on request. AddEarnings values a
 * span of time at the town's present rates, and AddOfflineTime takes finished amounts; both add to
 * the record and raise the event. The granting functions move the record into the town's
 * currencies and clear it. The clearing raises no event, so whoever displays the record has to
 * look again.
 */
#include "rewards/offline/OfflineTimeService.h"

#include "production/currencies/SoftCurrencyService.h"
#include "production/model/ProductionBonusService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"

#include <algorithm>
#include <array>

namespace Quillmere {

double OfflineTimeService::secondsAtTodaysRate(const TownData& town, DateTime from, double seconds) const {
    // A bonus that ended before the span gives 0, one that outlasts it gives the whole span.
    const auto secondsUntil = [&](DateTime end) { return std::clamp(totalSeconds(end - from), 0., seconds); };
    const WorkerManagerData& manager = *town.WorkerManagerData;
    const double productionBonus = secondsUntil(_productionBonus.BonusExpirationDate());
    const double managerBonus = secondsUntil(manager.BonusExiresAt);
    // The present rate already contains the manager's factor, so it is divided out again. A factor
    // of 0 counts as 1.
    const double managersPace = manager.BonusFactor > 0 ? manager.BonusFactor : 1;
    // The times at which a bonus ends. Between them the rate is constant.
    std::array changes{productionBonus, managerBonus, seconds};
    std::ranges::sort(changes);
    double sum = 0, begin = 0;
    // For 3 hours with a manager's bonus of factor 2 in the first, and all other factors 1, the
    // ends are 0, 1 and 3 hours: 0 + 1 * 2 + 2 * 1 = 4 hours. Equal ends give pieces of no length.
    for (const double end : changes) {
        const double production =
            end <= productionBonus ? _productionBonus.EarningsWithBonus() : _productionBonus.EarningsWithoutBonus();
        const double pace = end <= managerBonus ? _config.WorkerManagerBonusFactor() : 1;
        sum += (end - std::exchange(begin, end)) * production * pace / managersPace;
    }
    return sum;
}

void OfflineTimeService::AddEarnings(TownData& town, DateTime from, DateTime to, bool useOfflineTimeFactor) {
    // The bonus may have ended since the rates were computed, for example while the device was asleep.
    _productionBonus.Update();
    // The span is negative when the clock was set back.
    const double seconds = std::max(0., totalSeconds(to - from));
    const double factor = useOfflineTimeFactor ? _config.ProductionOfflineTimeProduction() : 1;
    const double worth = factor * secondsAtTodaysRate(town, from, seconds);
    const auto earned = [&](SoftCurrency currency) { return worth * town.GetCurrencyProductionPerSecond(currency); };
    OfflineTimeData& earnings = *town.OfflineTimeEarnings;
    earnings.Money += earned(SoftCurrency::Money);
    earnings.Glory += earned(SoftCurrency::Glory);
    // The real time, not reduced by the factor, since it decides about the popup.
    earnings.Seconds += seconds;
    OnOfflineTimeChange(town);
}

void OfflineTimeService::AddOfflineTime(TownData& town, double money, double glory, double seconds) {
    // Boosting an empty record thus raises no event.
    if (money == 0 && glory == 0) return;
    OfflineTimeData& earnings = *town.OfflineTimeEarnings;
    earnings.Money += money;
    earnings.Glory += glory;
    earnings.Seconds += seconds;
    OnOfflineTimeChange(town);
}

void OfflineTimeService::GrantEarnings(TownData& town) const {
    OfflineTimeData& earnings = *town.OfflineTimeEarnings;
    _currencies.AddCurrency(town, SoftCurrency::Money, earnings.Money);
    _currencies.AddCurrency(town, SoftCurrency::Glory, earnings.Glory);
    earnings.Clear();
}

void OfflineTimeService::GrantEarningsWithAdBonus(TownData& town) {
    const OfflineTimeData& earnings = *town.OfflineTimeEarnings;
    // The record already holds one share: with factor 2, 36 more are added to 36.
    const double more = _config.ProductionAdBonus() - 1;
    // Listeners see the increased record, with its seconds doubled too, before the next line
    // clears it.
    AddOfflineTime(town, earnings.Money * more, earnings.Glory * more, earnings.Seconds);
    GrantEarnings(town);
}

bool OfflineTimeService::ShouldShowPopup(const OfflineTimeData& earnings) const {
    // An absence of exactly the minimum still counts as short.
    return earnings.Seconds > _config.ProductionMinimumOfflineDuration() && !earnings.IsEmpty();
}

}
