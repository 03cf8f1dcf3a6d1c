#pragma once

#include "engine/events/Event.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

class ConfigService;
class OfflineTimeData;
class ProductionBonusService;
class SoftCurrencyService;
class TownData;

/// What towns earn while nobody looks at them. It is put aside until the player opens them.
class OfflineTimeService {
public:
    OfflineTimeService(const ConfigService& config, const SoftCurrencyService& currencies,
                       ProductionBonusService& productionBonus)
        : _config(config), _currencies(currencies), _productionBonus(productionBonus) {}

    Event<TownData&> OnOfflineTimeChange;

    /// Puts aside what the town makes between two moments; only a part of it when the game was closed. The production
    /// bonus and that of the worker manager count for as long as they ran.
    void AddEarnings(TownData& town, DateTime from, DateTime to, bool useOfflineTimeFactor);
    void AddOfflineTime(TownData& town, double money, double glory, double seconds);

    /// Pays the town what was put aside.
    void GrantEarnings(TownData& town) const;
    /// Pays what was put aside, raised by the factor for watching an advert.
    void GrantEarningsWithAdBonus(TownData& town);
    /// Whether this is worth telling: the player was away for a while and has earned something.
    bool ShouldShowPopup(const OfflineTimeData& earnings) const;

private:
    /// The time in which the town would earn the same if it kept its present rate.
    double secondsAtTodaysRate(const TownData& town, DateTime from, double seconds) const;

    const ConfigService& _config;
    const SoftCurrencyService& _currencies;
    ProductionBonusService& _productionBonus;
};

}
