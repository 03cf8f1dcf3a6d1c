/*
 * Finds out what a town lacks for a producer's upgrade and makes up for it after a purchase.
 * Missing money is earned by a time warp of the whole town, while missing workers are credited
 * directly and spent on the upgrade at once.
 */
#include "rewards/offers/BuyProducerUpgradeService.h"

#include "production/currencies/SoftCurrencyService.h"
#include "production/model/ProducerUpgradeService.h"
#include "rewards/timewarps/TimeWarpProcessService.h"
#include "rewards/timewarps/TimeWarpService.h"
#include "state/ConfigService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

#include <cmath>

namespace Quillmere {

double BuyProducerUpgradeService::SecondsToWarp(const ProducerData& producer) const {
    const double seconds = _times.CalculateTime(*producer.DataParent, producer);
    // Tested as a float because the warp takes one: 1e39 is finite as a double but infinite as a
    // float, and gives 0.
    return std::isfinite(float(seconds)) ? seconds : 0;
}

double BuyProducerUpgradeService::MissingWorkers(const ProducerData& producer) const {
    const double cost = _config.ProducerWorkerCost(producer, producer.WorkerLevel);
    // A cost of 10 with 7 workers gives 3; with 12 workers it gives 0, not -2.
    return std::max(0., cost - producer.DataParent->GetCurrency(SoftCurrency::Worker));
}

void BuyProducerUpgradeService::TimeWarpTillUpgradePossible(const ProducerData& producer) const {
    if (const double seconds = SecondsToWarp(producer); seconds > 0)
        _warps.DoShopNotificationTimeWarp(*producer.DataParent, float(seconds));
}

void BuyProducerUpgradeService::BuyWorkerUpgradeWithDiamonds(ProducerData& producer) const {
    // The workers must arrive first, since the upgrade needs its full cost.
    _currencies.AddCurrency(*producer.DataParent, SoftCurrency::Worker, MissingWorkers(producer));
    _upgrades.UpgradeWorkerLevelOfProducer(producer);
}

}
