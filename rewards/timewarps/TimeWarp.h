#pragma once

#include "core/kinds/InventoryItemType.h"
#include "production/workers/ManagerUses.h"

#include <QString>

#include <vector>

namespace Quillmere {

class TownData;

/// A time warp: the towns that skip some time, and their gains at the current income.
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

/// The data of the popup before a time warp.
struct TimeWarpUse : PowerUpUse {
    TimeWarp Warp;
};

/// The data of the popup after a time warp, which pays the gains.
struct TimeWarpGain {
    TimeWarp Warp;
    std::function<void()> SubmitAction;
};

}
