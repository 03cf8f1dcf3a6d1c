#pragma once

#include "core/kinds/ProducerType.h"

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class ProducerOutputCalculationService;
class RegionData;
class TownData;

class KingdomDataService {
public:
    KingdomDataService(KingdomDataRepository& kingdom, const ProducerOutputCalculationService& output);

    bool IsInTown() const;
    bool IsInRegion() const;
    /// Whether a town was open before, in this run or at the end of the last one.
    bool WasInTown() const;

    /// The sum of the levels of all built towns.
    void CalculateKingdomLevel() const;

    /// Recomputes what all producers of a type make.
    void UpdateProducerType(ProducerType type) const;
    void UpdateProducerType(ProducerType type, const RegionData& region) const;
    void UpdateProducerType(ProducerType type, const TownData& town) const;

private:
    KingdomData& _kingdom;
    const ProducerOutputCalculationService& _output;
};

}
