#include "rewards/adverts/AdTimingService.h"

#include "production/formatting/TimeFormattingService.h"
#include "state/ConfigService.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

AdTimingService::AdTimingService(KingdomDataRepository& kingdom, const TimeFormattingService& format,
                                 const ConfigService& config)
    : _data(kingdom.Data().UserData.VideoAdData), _format(format), _config(config) {
    if (config.AdsResetPoolOnStart()) resetPool();
}

void AdTimingService::AdWatched() {
    _data.AdsWatchedFromPool += 1;
    _data.LastAdWatchedDateTime = TimeSyncService::Instance().Now();
}

float AdTimingService::GetCountDownTime() {
    const TimeSyncService& time = TimeSyncService::Instance();
    const double untilMidnight = totalSeconds(DateTime(time.Today().addDays(1).startOfDay()) - time.Now());
    return float(std::max(secondsToWait(), isPoolEmpty() ? untilMidnight : 0));
}

QString AdTimingService::GetCountDownText() { return _format.FormatTime(GetCountDownTime()); }

bool AdTimingService::isPoolEmpty() {
    if (!_config.AdsUsePoolSize()) return false;
    if (_data.LastPoolReset.local().date() < TimeSyncService::Instance().Today()) resetPool();
    return _config.AdsPoolSize() <= _data.AdsWatchedFromPool;
}

void AdTimingService::resetPool() {
    _data.LastPoolReset = TimeSyncService::Instance().Now();
    _data.AdsWatchedFromPool = 0;
}

double AdTimingService::secondsToWait() const {
    if (!_config.AdsUseSecondsBetweenAds()) return 0;
    const double passed = totalSeconds(TimeSyncService::Instance().Now() - _data.LastAdWatchedDateTime);
    return std::max(0., _config.AdsSecondsBetweenAds() - passed);
}

}
