#pragma once

#include "engine/time/DateTime.h"

namespace Quillmere {

class Clock;

/// The game's clock: the server's time, carried on by the real time that has passed since.
/// Until the server has answered it starts from the device's clock, which its owner may set at will.
class TimeSyncService {
public:
    explicit TimeSyncService(const Clock& clock);
    ~TimeSyncService() { _instance = _former; }
    TimeSyncService(const TimeSyncService&) = delete;

    /// For records, which are made without services.
    static TimeSyncService& Instance();

    /// The same moment during a whole frame.
    DateTime Now() const { return _now; }
    /// The day on the player's wall.
    QDate Today() const { return _now.local().date(); }

    void SetServerTime(DateTime serverTime);
    void Tick();

private:
    static inline TimeSyncService* _instance = nullptr;

    TimeSyncService* _former;
    const Clock& _clock;
    DateTime _serverTime;
    double _realTimeOffset = 0;
    DateTime _now;
};

}
