#pragma once

#include "engine/events/Event.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

class ConfigService;
class OfflineTimeData;
class ProductionBonusService;
class SoftCurrencyService;
class TownData;

/// The earnings of towns that are not open. They are stored until the player opens the town.
class OfflineTimeService {
public:
    OfflineTimeService(const ConfigService& config, const SoftCurrencyService& currencies,
                       ProductionBonusService& productionBonus)
        : _config(config), _currencies(currencies), _productionBonus(productionBonus) {}

    Event<TownData&> OnOfflineTimeChange;

    /// Stores the town's earnings between two times; only a part of them when the game was closed. The production bonus
    /// and that of the worker manager are included for the time that they ran.
    void AddEarnings(TownData& town, DateTime from, DateTime to, bool useOfflineTimeFactor);
    void AddOfflineTime(TownData& town, double money, double glory, double seconds);

    /// Pays the stored earnings to the town.
    void GrantEarnings(TownData& town) const;
    /// Pays the stored earnings, multiplied by the factor for watching an advert.
    void GrantEarningsWithAdBonus(TownData& town);
    /// Whether the earnings are shown in a popup: after a longer absence with some income.
    bool ShouldShowPopup(const OfflineTimeData& earnings) const;

private:
    /// The time in which the town would earn the same at its present rate.
    double secondsAtTodaysRate(const TownData& town, DateTime from, double seconds) const;

    const ConfigService& _config;
    const SoftCurrencyService& _currencies;
    ProductionBonusService& _productionBonus;
};

}
