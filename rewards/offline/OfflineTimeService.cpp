#include "rewards/offline/OfflineTimeService.h"

#include "production/currencies/SoftCurrencyService.h"
#include "production/model/ProductionBonusService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"

#include <algorithm>

namespace Quillmere {

void OfflineTimeService::AddEarnings(TownData& town, DateTime from, DateTime to, bool useOfflineTimeFactor) {
    // The bonus may have run out since the rates were calculated, as during a sleep.
    _productionBonus.Update();
    // A clock that was set back gives a negative span.
    const double seconds = std::max(0., totalSeconds(to - from));
    const double withBonus = std::clamp(totalSeconds(_productionBonus.BonusExpirationDate() - from), 0., seconds);
    const double secondsAtTodaysRate = withBonus * _productionBonus.EarningsWithBonus() +
                                       (seconds - withBonus) * _productionBonus.EarningsWithoutBonus();
    const double factor = useOfflineTimeFactor ? _config.ProductionOfflineTimeProduction() : 1;
    const auto earned = [&](SoftCurrency currency) {
        return secondsAtTodaysRate * factor * town.GetCurrencyProductionPerSecond(currency);
    };
    OfflineTimeData& earnings = *town.OfflineTimeEarnings;
    earnings.Money += earned(SoftCurrency::Money);
    earnings.Glory += earned(SoftCurrency::Glory);
    earnings.Seconds += seconds;
    OnOfflineTimeChange(town);
}

void OfflineTimeService::AddOfflineTime(TownData& town, double money, double glory, double seconds) {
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
    const double more = _config.ProductionAdBonus() - 1;
    AddOfflineTime(town, earnings.Money * more, earnings.Glory * more, earnings.Seconds);
    GrantEarnings(town);
}

bool OfflineTimeService::ShouldShowPopup(const OfflineTimeData& earnings) const {
    return earnings.Seconds > _config.ProductionMinimumOfflineDuration() && !earnings.IsEmpty();
}

}
