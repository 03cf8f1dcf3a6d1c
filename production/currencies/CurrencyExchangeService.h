#pragma once

#include "engine/time/DateTime.h"

namespace Quillmere {

class ConfigService;
class ProducerData;
class TownData;

/// What things that are missing cost in diamonds. All prices are whole numbers.
class CurrencyExchangeService {
public:
    explicit CurrencyExchangeService(const ConfigService& config) : _config(config) {}

    /// Of the workers that the town lacks for the producer's next worker level.
    double GetDiamondCostsForNextWorkerUpgrade(const ProducerData& producer) const;
    /// Of having the town built now.
    double CalculateDiamondCostsForTownBuildTime(const TownData& town) const;
    /// Of finishing an assembly that would take this much longer.
    double CalculateDiamondCostsForBlueprint(TimeSpan remaining) const;
    double CalculateDiamondConstsForBuildingMaterial(double buildingMaterialToBuy) const;
    double CalculateDiamondCostsForTimeWarpTime(double seconds) const;

private:
    double costsOfSkipping(TimeSpan buildTime) const;

    const ConfigService& _config;
};

}
