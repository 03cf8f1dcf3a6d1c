#pragma once

#include "core/kinds/InventoryItemType.h"
#include "production/workers/ManagerUses.h"

#include <QString>

#include <vector>

namespace Quillmere {

class TownData;

/// Towns that skip some time, and what that brings as long as they go on as they are.
struct TimeWarp {
    struct Gain {
        TownData* Town;
        double Money = 0;
        double Glory = 0;
    };

    InventoryItemType Item = InventoryItemType::Unset;
    /// The key of the town's or the region's name.
    QString Place = {};
    std::vector<Gain> Gains = {};
    int BuiltTowns = 0;
    float Seconds = 0;
    double Money = 0;
    double Glory = 0;
};

/// What the popup needs that asks before time is skipped.
struct TimeWarpUse : PowerUpUse {
    TimeWarp Warp;
};

/// What the popup needs that pays afterwards.
struct TimeWarpGain {
    TimeWarp Warp;
    std::function<void()> SubmitAction;
};

}
