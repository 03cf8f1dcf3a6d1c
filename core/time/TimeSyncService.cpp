#include "core/time/TimeSyncService.h"

#include "engine/time/Clock.h"

#include <stdexcept>
#include <utility>

namespace Quillmere {

TimeSyncService::TimeSyncService(const Clock& clock) : _former(std::exchange(_instance, this)), _clock(clock) {
    SetServerTime(DateTime(clock.utc()));
}

TimeSyncService& TimeSyncService::Instance() {
    if (!_instance) throw std::logic_error("There is no TimeSyncService yet.");
    return *_instance;
}

void TimeSyncService::SetServerTime(DateTime serverTime) {
    _serverTime = serverTime;
    _realTimeOffset = _clock.seconds();
    Tick();
}

void TimeSyncService::Tick() { _now = _serverTime.addSeconds(_clock.seconds() - _realTimeOffset); }

}
