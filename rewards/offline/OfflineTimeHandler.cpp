/*
 * Turns the time since the last save into stored earnings for each built town.
 */
#include "rewards/offline/OfflineTimeHandler.h"

#include "engine/device/Log.h"
#include "rewards/offline/OfflineTimeService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

void OfflineTimeHandler::PayAbsence(DateTime until) const {
    KingdomData& kingdom = _kingdom.Data();
    // The saved date moves on at once, so a second call with the same time finds a span of zero.
    const DateTime from = std::exchange(kingdom.DateSinceLastSave, until);
    Log::info("Calculating Offline Resources from " + from.toText() + " to " + until.toText());
    for (TownData* town : kingdom.GetTownDatas())
        if (town->TownBuildData->Built) _offlineTime.AddEarnings(*town, from, until, true);
}

}
