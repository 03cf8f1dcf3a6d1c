#include "production/currencies/CurrencyExchangeService.h"

#include "core/time/TimeSyncService.h"
#include "state/ConfigService.h"
#include "state/towns/ProducerData.h"
#include "state/towns/TownData.h"

#include <algorithm>
#include <cmath>

namespace Quillmere {

double CurrencyExchangeService::GetDiamondCostsForNextWorkerUpgrade(const ProducerData& producer) const {
    if (producer.WorkerLevel < 0) return 0;
    const double missing = _config.ProducerWorkerCost(producer, producer.WorkerLevel) -
                           producer.DataParent->GetCurrency(SoftCurrency::Worker);
    if (missing <= 0) return 0;
    const double most = _config.CurrencyMaximumDiamondCost();
    const double price = missing * _config.CurrencyDiamondsToWorker();
    // If the configuration gives workers no price, they cost the maximum, not nothing.
    return std::ceil(price > 0 ? std::min(price, most) : most);
}

double CurrencyExchangeService::CalculateDiamondCostsForTownBuildTime(const TownData& town) const {
    return costsOfSkipping(town.TownBuildData->TimeTownBuildingIsFinished - TimeSyncService::Instance().Now());
}

double CurrencyExchangeService::CalculateDiamondCostsForBlueprint(TimeSpan remaining) const {
    return costsOfSkipping(remaining);
}

double CurrencyExchangeService::costsOfSkipping(TimeSpan buildTime) const {
    const double seconds = totalSeconds(buildTime);
    if (seconds <= 0) return 0;
    return std::min(std::ceil(seconds * _config.CurrencyDiamondsToBuildSecond()), _config.CurrencyMaximumDiamondCost());
}

double CurrencyExchangeService::CalculateDiamondConstsForBuildingMaterial(double buildingMaterialToBuy) const {
    return std::min(std::ceil(buildingMaterialToBuy * _config.CurrencyDiamondsToBuildingMaterial()),
                    _config.CurrencyMaximumDiamondCost());
}

double CurrencyExchangeService::CalculateDiamondCostsForTimeWarpTime(double seconds) const {
    const double price = std::ceil(seconds * _config.CurrencyDiamondsToTimeWarpSeconds());
    return std::min(std::max(price, 1.0), _config.CurrencyMaximumDiamondCost());
}

}
