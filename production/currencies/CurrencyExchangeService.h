#pragma once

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
    double CalculateDiamondConstsForBuildingMaterial(double buildingMaterialToBuy) const;
    double CalculateDiamondCostsForTimeWarpTime(double seconds) const;

private:
    const ConfigService& _config;
};

}
