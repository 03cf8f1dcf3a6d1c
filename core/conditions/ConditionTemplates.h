#pragma once

#include "core/kinds/UnlockConditionType.h"
#include "engine/data/Json.h"
#include "engine/data/OrderedMap.h"
#include "engine/storage/Folder.h"

#include <optional>

namespace Quillmere {

/// The conditions that designers made, and what each gate waits for.
struct ConditionTemplates {
    /// By name; each an object with its "Kind" and what that kind asks for.
    Json conditions;
    /// By name of a condition. A gate without one is always open.
    OrderedMap<UnlockConditionType, std::optional<QString>> unlockConditions;

    static ConditionTemplates read(const Folder& folder = ShippedFolder());
};

}
