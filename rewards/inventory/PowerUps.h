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

/// Knows what each kind of power-up does.
class PowerUps {
public:
    PowerUps(RetrainWorkers& retrain, TimeWarpProcessService& timeWarps, EventfulDaysItemService& eventfulDays,
             const TimeWarpService& durations, KingdomDataRepository& kingdom);

    /// Begins by asking the player. The town is none on the map.
    void Use(InventoryItemType type, TownData* town) const;
    /// What is told about it.
    QStringList DescriptionParameters(InventoryItemType type) const;

private:
    RetrainWorkers& _retrain;
    TimeWarpProcessService& _timeWarps;
    EventfulDaysItemService& _eventfulDays;
    const TimeWarpService& _durations;
    const KingdomData& _kingdom;
};

}
