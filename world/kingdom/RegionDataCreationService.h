#pragma once

#include "core/kinds/RegionName.h"
#include "engine/events/Listener.h"

namespace Quillmere {

class KingdomData;
class KingdomDataRepository;
class RegionData;
class RegionDatasRepository;
class RegionTownsService;

/// Makes the records of regions, and keeps count of their towns.
class RegionDataCreationService : public Listener {
public:
    RegionDataCreationService(KingdomDataRepository& kingdom, RegionDatasRepository& repository,
                              const RegionTownsService& towns);

    RegionData& Create(KingdomData& parent, RegionName regionContent);
    /// Initialises a new or loaded record.
    void InitData(KingdomData& parent, RegionData& data) const;

private:
    void countTowns() const;

    const KingdomData& _kingdom;
    RegionDatasRepository& _repository;
    const RegionTownsService& _towns;
};

}
