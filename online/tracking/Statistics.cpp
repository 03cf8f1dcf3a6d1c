#include "online/tracking/Statistics.h"

#include "core/time/TimeSyncService.h"
#include "engine/device/Log.h"

namespace Quillmere {

void QMStatistics::TrackCredits(float amount) {
    Log::info(QString::number(GameStats().GetStat<float>(STAT_CREDITS)->Value += amount));
}

void QMStatistics::TrackClicks(int amount) {
    Log::info(QString::number(GameStats().GetStat<int>(STAT_CLICKS)->Value += amount));
}

void QMStatistics::TrackLastSeen() {
    DateTime& lastSeen = UserStats().GetStat<DateTime>(STAT_LASTSEEN)->Value;
    lastSeen = TimeSyncService::Instance().Now();
    Log::info(lastSeen.toText());
}

}
