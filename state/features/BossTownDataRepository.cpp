/*
 * Looks up a boss town's record by its type, appending a new one if none matches.
 */
#include "state/features/BossTownDataRepository.h"

namespace Quillmere {

BossTownData& BossTownDatas::GetBossTownData(BossTownType type) {
    for (const auto& town : _data)
        if (town->BossTownType == type) return *town;
    return *_data.emplace_back(std::make_shared<BossTownData>(type));
}

}
