#pragma once

#include "core/kinds/UnlockConditionType.h"
#include "engine/data/Json.h"
#include "engine/data/OrderedMap.h"
#include "engine/storage/Folder.h"

#include <optional>

namespace Quillmere {

/// The conditions that designers made, and what each gate waits for.
struct ConditionTemplates {
    /// The conditions by name. Each is an object with its "Kind" and the members of that kind.
    Json conditions;
    /// The name of the condition that opens each gate. A gate without one is always open.
    OrderedMap<UnlockConditionType, std::optional<QString>> unlockConditions;

    static ConditionTemplates read(const Folder& folder = ShippedFolder());
};

}
