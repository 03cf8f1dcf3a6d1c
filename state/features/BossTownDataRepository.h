/*
 * Stores the boss towns as one record under a single key, with the generic repository doing the
 * loading and saving.
 */
#pragma once

#include "state/features/BossTownData.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

class BossTownDatas {
public:
    static constexpr auto SerializationKey = "BossTownData";
    static constexpr RecordLayout Layout{"BossTownDatas", 1};

    const std::vector<std::shared_ptr<BossTownData>>& Data() const { return _data; }
    /// The record of this boss town, which is made at the first call.
    BossTownData& GetBossTownData(BossTownType type);

    void describe(Members& members) { members("_data", _data); }

private:
    // Holding the records by pointer keeps references from GetBossTownData valid when a later call
    // makes the vector grow.
    std::vector<std::shared_ptr<BossTownData>> _data;
};

class BossTownDataRepository : public GenericDataRepository<BossTownDatas> {
public:
    explicit BossTownDataRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, BossTownDatas::SerializationKey) {}
};

}
