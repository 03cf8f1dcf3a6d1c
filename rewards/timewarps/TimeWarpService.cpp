/*
 * Converts between time and earnings of towns. In one direction it multiplies the present income
 * by a span of time, for one town or summed over a region. In the other, CalculateTime walks
 * through the coming levels of a town, because each level reached pays money that shortens the
 * wait. Nothing is stored here: durations and level values come from the configuration, incomes
 * from the towns.
 */
#include "rewards/timewarps/TimeWarpService.h"

#include "state/ConfigService.h"
#include "state/kingdom/RegionData.h"
#include "state/towns/ProducerData.h"

#include <cmath>
#include <limits>

namespace Quillmere {

float TimeWarpService::GetTownTimeWarpDuration() const { return _config.PowerUpTimeWarpTownDuration(); }

float TimeWarpService::GetRegionTimeWarpDuration() const { return _config.PowerUpTimeWarpRegionDuration(); }

double TimeWarpService::CalculateCurrency(SoftCurrency currency, const TownData& town, double seconds,
                                          float factor) const {
    return town.GetCurrencyProductionPerSecond(currency) * seconds * factor;
}

double TimeWarpService::CalculateTownTimeWarpCurrencyGain(SoftCurrency currency, const TownData& town) const {
    return CalculateCurrency(currency, town, GetTownTimeWarpDuration());
}

double TimeWarpService::CalculateRegionTimeWarpCurrencyGain(SoftCurrency currency, const RegionData& region) const {
    return CalculateRegionTimeWarpCurrencyGain(currency, region, GetRegionTimeWarpDuration());
}

double TimeWarpService::CalculateRegionTimeWarpCurrencyGain(SoftCurrency currency, const RegionData& region,
                                                            float seconds) const {
    double gain = 0;
    for (const TownData* town : region.GetTownDatas())
        gain += CalculateCurrency(currency, *town, seconds);
    return gain;
}

// Only money counts here, as CalculateTime divides by its rate.
bool TimeWarpService::CanTimeWarp(const TownData& town) const { return town.MoneyProductionPerSecond > 0; }

double TimeWarpService::CalculateTime(const TownData& town, double money) const {
    constexpr int levelsAhead = 1000; // bounds the loop, for later levels may cost and pay nothing
    // This comes before the check of the income, so an amount that is already covered takes 0
    // seconds even in a town that earns nothing.
    if (!(money > 0)) return 0;
    if (!CanTimeWarp(town)) return std::numeric_limits<double>::infinity();

    const double rate = town.MoneyProductionPerSecond;
    int level = town.Level;
    double glory = town.GetCurrency(SoftCurrency::Glory), time = 0;
    for (int levels = 0; money > 0 && levels < levelsAhead; ++levels) {
        // Needs 1000 money at 10 per second, with 1 glory per second, 30 glory to a level and 200
        // money for it: the first level comes after 30 seconds and leaves 1000 - 300 - 200 = 500,
        // the second leaves 0, so the result is 60.
        const double missingGlory = std::max(0., _config.TownLayoutGloryToLevel(town, level) - glory);
        const double untilLevel = std::ceil(missingGlory / town.GloryProductionPerSecond);
        const double untilPaid = std::ceil(money / rate);
        // Without glory income the division gives infinity, or NaN if no glory is missing. The
        // negated comparison catches both, and the town simply earns the rest.
        if (!(untilLevel < untilPaid)) return time + untilPaid;
        time += untilLevel;
        // The level goes up first, so the payment is that of the level just reached.
        money -= rate * untilLevel + _config.TownLayoutMoneyGained(town, ++level);
        glory = 0;
    }
    // A level's payment may exceed what was missing; the maximum keeps that surplus from
    // shortening the time.
    return time + std::max(0., std::ceil(money / rate));
}

double TimeWarpService::CalculateTime(const TownData& town, const ProducerData& producer) const {
    // The price is rounded up before the stock is subtracted: a price of 100.2 counts as 101. If
    // the town holds enough, the difference isn't positive and the result is 0.
    const double costs = std::ceil(_config.ProducerMoneyCost(producer, producer.OutputLevel));
    return CalculateTime(town, costs - town.GetCurrency(SoftCurrency::Money));
}

}
