#include "online/tracking/SessionTimeLogger.h"

#include "engine/window/Lifecycle.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

SessionTimeLogger::SessionTimeLogger(KingdomDataRepository& kingdom, Lifecycle& lifecycle)
    : _user(kingdom.Data().UserData) {
    beginSession();
    lifecycle.pausing.add(this, &SessionTimeLogger::endSession);
    lifecycle.resumed.add(this, &SessionTimeLogger::beginSession);
}

void SessionTimeLogger::beginSession() {
    _user.DateTimeOfSessionStart = TimeSyncService::Instance().Now();
    _inSession = true;
}

void SessionTimeLogger::endSession() {
    if (std::exchange(_inSession, false))
        _user.ActivePlayTimeInSeconds += totalSeconds(TimeSyncService::Instance().Now() - _user.DateTimeOfSessionStart);
}

}
