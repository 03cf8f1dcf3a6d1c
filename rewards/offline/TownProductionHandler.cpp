#include "rewards/offline/TownProductionHandler.h"

#include "core/time/TimeSyncService.h"
#include "engine/frame/Frames.h"
#include "production/model/TownService.h"
#include "rewards/offline/OfflineTimeService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {
namespace {

constexpr float SecondsBetweenEarnings = 1;

}

TownProductionHandler::TownProductionHandler(KingdomDataRepository& kingdom, const TownService& towns,
                                             OfflineTimeService& offlineTime, const Frames& frames)
    : _kingdom(kingdom.Data()), _towns(towns), _offlineTime(offlineTime), _frames(frames) {}

void TownProductionHandler::Initialize() {
    _kingdom.LoadedScenesData->CurrentTown.observe(this, &TownProductionHandler::fillTownsList);
    fillTownsList();
    _towns.CalculateProductionPerSecond();
}

void TownProductionHandler::fillTownsList() { _townsToManage = _towns.GetBuiltTownsExceptCurrent(); }

void TownProductionHandler::Tick() {
    _timeDelta += _frames.time().seconds;
    if (_timeDelta < SecondsBetweenEarnings) return;
    const DateTime now = TimeSyncService::Instance().Now();
    for (TownData* town : _townsToManage)
        _offlineTime.AddEarnings(*town, now.addSeconds(-_timeDelta), now, false);
    _timeDelta = 0;
}

}
