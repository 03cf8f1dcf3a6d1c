#pragma once

#include "engine/time/DateTime.h"

namespace Quillmere {

class ConfigService;
class ProducerData;
class TownData;

/// Computes the prices of missing things in diamonds. All prices are whole numbers.
class CurrencyExchangeService {
public:
    explicit CurrencyExchangeService(const ConfigService& config) : _config(config) {}

    /// The price of the workers that the town lacks for the producer's next worker level.
    double GetDiamondCostsForNextWorkerUpgrade(const ProducerData& producer) const;
    /// The price of finishing the construction of the town now.
    double CalculateDiamondCostsForTownBuildTime(const TownData& town) const;
    /// The price of finishing a blueprint's assembly now that would take this much longer.
    double CalculateDiamondCostsForBlueprint(TimeSpan remaining) const;
    double CalculateDiamondConstsForBuildingMaterial(double buildingMaterialToBuy) const;
    double CalculateDiamondCostsForTimeWarpTime(double seconds) const;

private:
    double costsOfSkipping(TimeSpan buildTime) const;

    const ConfigService& _config;
};

}
