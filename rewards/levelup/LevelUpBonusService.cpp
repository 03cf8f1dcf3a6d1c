/*
 * Works out the bonus and its price from the level of the last bonus and the current level, with
 * the formulas of the configuration. Paying out and marking as taken are separate steps: the popup
 * does both when the player takes the bonus, and only the second when it is given up.
 */
#include "rewards/levelup/LevelUpBonusService.h"

#include "production/currencies/SoftCurrencyService.h"
#include "state/ConfigService.h"
#include "state/towns/TownData.h"

namespace Quillmere {

double LevelUpBonusService::CalculateDiamondCostsForBonus(const TownData& town) const {
    return _config.TownLayoutDiamondsRequired(town, town.LevelUpBonusData->LevelOfLastBonus, town.Level);
}

double LevelUpBonusService::CalculateMoneyBonus(const TownData& town) const {
    return _config.TownLayoutMoneyGainedFromBonus(town, town.LevelUpBonusData->LevelOfLastBonus, town.Level);
}

double LevelUpBonusService::CalculateWorkerBonus(const TownData& town) const {
    return _config.TownLayoutWorkersGainedFromBonus(town, town.LevelUpBonusData->LevelOfLastBonus, town.Level);
}

void LevelUpBonusService::ApplyLevelUpBoni(TownData& town) const {
    // Both amounts are fixed before anything is credited, so the money cannot influence the
    // workers. The levels stay unchanged here.
    const double money = CalculateMoneyBonus(town), workers = CalculateWorkerBonus(town);
    _currencies.AddCurrency(town, SoftCurrency::Money, money);
    _currencies.AddCurrency(town, SoftCurrency::Worker, workers);
}

void LevelUpBonusService::ResetLevelUpBoniData(TownData& town) const {
    town.LevelUpBonusData->LevelOfLastBonus = town.Level;
}

}
