#pragma once

#include "core/kinds/InventoryItemType.h"

#include <QStringList>

namespace Quillmere {

class EventfulDaysItemService;
class KingdomData;
class KingdomDataRepository;
class RetrainWorkers;
class TimeWarpProcessService;
class TimeWarpService;
class TownData;

/// Uses and describes power-ups of each kind.
class PowerUps {
public:
    PowerUps(RetrainWorkers& retrain, TimeWarpProcessService& timeWarps, EventfulDaysItemService& eventfulDays,
             const TimeWarpService& durations, KingdomDataRepository& kingdom);

    /// Whether the power-up works in a single town, and is used in its town hall.
    static bool BelongsToTownHall(InventoryItemType type) {
        return type == InventoryItemType::RetrainWorkers || type == InventoryItemType::TownTimeWarp;
    }
    /// Opens the popup before the use. `town` is null on the map and in the shop.
    void Use(InventoryItemType type, TownData* town) const;
    /// The parameters of the text that describes the power-up.
    QStringList DescriptionParameters(InventoryItemType type) const;

private:
    RetrainWorkers& _retrain;
    TimeWarpProcessService& _timeWarps;
    EventfulDaysItemService& _eventfulDays;
    const TimeWarpService& _durations;
    const KingdomData& _kingdom;
};

}
