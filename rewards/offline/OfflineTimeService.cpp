#include "rewards/offline/OfflineTimeService.h"

#include "production/currencies/SoftCurrencyService.h"
#include "production/model/ProductionBonusService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"

#include <algorithm>

namespace Quillmere {

void OfflineTimeService::AddEarnings(TownData& town, DateTime from, DateTime to, bool useOfflineTimeFactor) {
    const double factor = _config.ProductionOfflineTimeProduction();
    // A clock that was set back gives a negative span.
    const double seconds = std::max(0., totalSeconds(to - from));
    // The rates hold the production bonus already. While it runs, only the offline part of them counts.
    const double withBonus =
        std::min(seconds, std::max(0., totalSeconds(_productionBonus.BonusExpirationDate() - from)));
    const auto earned = [&](SoftCurrency currency) {
        const double rate = town.GetCurrencyProductionPerSecond(currency);
        const double amount = (seconds - withBonus) * rate + withBonus * rate * factor;
        return useOfflineTimeFactor ? amount * factor : amount;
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
