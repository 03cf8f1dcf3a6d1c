/*
 * Passes the use of a power-up on to the service for its kind, and supplies the durations that its
 * description mentions. Which town or region is affected depends on the kind: the caller's town,
 * the open town or the current region, the latter two read from the kingdom's loaded scenes.
 */
#include "rewards/inventory/PowerUps.h"

#include "rewards/eventfuldays/EventfulDaysItemService.h"
#include "rewards/retrain/RetrainWorkers.h"
#include "rewards/timewarps/TimeWarpProcessService.h"
#include "rewards/timewarps/TimeWarpService.h"
#include "state/kingdom/KingdomDataRepository.h"

#include <stdexcept>

namespace Quillmere {

PowerUps::PowerUps(RetrainWorkers& retrain, TimeWarpProcessService& timeWarps, EventfulDaysItemService& eventfulDays,
                   const TimeWarpService& durations, KingdomDataRepository& kingdom)
    : _retrain(retrain),
      _timeWarps(timeWarps),
      _eventfulDays(eventfulDays),
      _durations(durations),
      _kingdom(kingdom.Data()) {}

void PowerUps::Use(InventoryItemType type, TownData* town) const {
    // Only the region time warp breaks out of the switch to the code below; the other listed kinds
    // return from their case.
    switch (type) {
    case InventoryItemType::RetrainWorkers:
        return _retrain.Use(town);
    case InventoryItemType::TownTimeWarp:
        return _timeWarps.UseInTown(town);
    case InventoryItemType::EventfulDays:
        // The shop passes no town, but it may have been opened in one, so the open town is checked here.
        return _eventfulDays.Use(_kingdom.LoadedScenesData->CurrentTown);
    case InventoryItemType::RegionTimeWarp:
        break;
    case InventoryItemType::Unset:
        return;
    }
    RegionData* region = _kingdom.LoadedScenesData->CurrentRegion;
    // A region time warp needs a loaded region, so callers must see to that before the use.
    if (!region) throw std::logic_error("There is currently no region loaded.");
    _timeWarps.UseInRegion(*region);
}

QStringList PowerUps::DescriptionParameters(InventoryItemType type) const {
    // Turns seconds into hours and keeps fractions: 5400 seconds become "1.5".
    const auto hours = [](float seconds) { return QStringList(QString::number(seconds / 3600)); };
    if (type == InventoryItemType::TownTimeWarp) return hours(_durations.GetTownTimeWarpDuration());
    if (type == InventoryItemType::RegionTimeWarp) return hours(_durations.GetRegionTimeWarpDuration());
    return {};
}

}
