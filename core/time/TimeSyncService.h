#pragma once

#include "engine/events/Event.h"
#include "engine/routines/Routine.h"
#include "engine/time/DateTime.h"

namespace Quillmere {

class Connection;
class Lifecycle;

/// Asks the game's server for its time. The client of the backend implements this.
class ServerClock {
public:
    virtual ~ServerClock() = default;
    virtual Async<DateTime> GetServerTime() = 0;
};

/// The game's clock: the server's time, carried on by the real time that has passed since.
/// Until the server has answered it starts from the device's clock, which its owner may set at will.
class TimeSyncService : public Listener {
public:
    explicit TimeSyncService(const Clock& clock, ServerClock* server = nullptr, Routines* routines = nullptr,
                             Lifecycle* lifecycle = nullptr, Connection* connection = nullptr);
    ~TimeSyncService() { _instance = _former; }
    TimeSyncService(const TimeSyncService&) = delete;

    /// All code reads the time through this function, even saved records, which are created without services. Only
    /// classes that synchronise the clock, or show its state, take the service as a dependency.
    static TimeSyncService& Instance();

    /// The game's time, which stands still during a frame.
    DateTime Now() const { return _now; }
    /// The date in the player's time zone.
    QDate Today() const { return _now.local().date(); }

    /// The server's time at the last synchronisation.
    DateTime ServerTime() const { return _serverTime; }
    void SetServerTime(DateTime serverTime);
    void Tick();

    /// Asks the server for its time, with some retries, unless a request is already running.
    void SyncTime();
    /// The server has answered since the last pause.
    bool IsSynced() const { return _synced; }
    bool IsSyncing() const { return _syncing; }
    /// Whether to synchronise again when the game resumes or its connection comes back.
    bool AutoResync = false;
    Event<> OnTimeSynced, OnTimeSyncError;

private:
    Routine sync();

    static constexpr int retryAmount = 3;
    static inline TimeSyncService* _instance = nullptr;

    TimeSyncService* _former;
    const Clock& _clock;
    DateTime _serverTime;
    double _realTimeOffset = 0;
    DateTime _now;

    ServerClock* _server;
    bool _synced = false;
    bool _syncing = false;
    std::optional<RoutineOwner> _routines;
};

}
