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

    /// What the town earns while it is not open: its producers without tapping.
    void CalculateProductionPerSecond(TownData& town) const;
    /// Computes it for all towns.
    void CalculateProductionPerSecond() const;
    std::vector<TownData*> GetBuiltTownsExceptCurrent() const;
    /// Back to level 0 and what the town had at its start. Its producers are reset by themselves.
    void Reset(TownData& town) const;

private:
    KingdomData& _kingdom;
    const ConfigService& _config;
};

}
