#pragma once

#include <vector>

namespace Quillmere {

class ConfigService;
class KingdomData;
class KingdomDataRepository;
class TownData;

class TownService {
public:
    TownService(KingdomDataRepository& kingdom, const ConfigService& config);

    /// Computes the town's income while it is not open, which is that of its producers without tapping.
    void CalculateProductionPerSecond(TownData& town) const;
    /// Computes it for all towns.
    void CalculateProductionPerSecond() const;
    std::vector<TownData*> GetBuiltTownsExceptCurrent() const;
    /// Resets the town to level 0 and its initial currencies. Its producers must be reset separately.
    void Reset(TownData& town) const;

private:
    KingdomData& _kingdom;
    const ConfigService& _config;
};

}
