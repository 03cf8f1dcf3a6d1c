#pragma once

#include "engine/events/Listener.h"

namespace Quillmere {

class KingdomDataRepository;
class Lifecycle;
class OfflineTimeService;
class TimeSyncService;

/// Gives every town what it earned while the game was closed or asleep, as soon as the server's time is known.
class OfflineTimeHandler : public Listener {
public:
    OfflineTimeHandler(OfflineTimeService& offlineTime, KingdomDataRepository& kingdom, TimeSyncService& time,
                       Lifecycle* lifecycle);
    void Initialize();

private:
    void waitForTime();
    void onTimeSynced();
    void calculate();
    void settle();

    OfflineTimeService& _offlineTime;
    KingdomDataRepository& _kingdom;
    TimeSyncService& _time;
    Lifecycle* _lifecycle;
    bool _waiting = false;
};

}
