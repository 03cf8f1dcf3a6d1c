/*
 * Carries the server's time forward by the device's running seconds, so changes to the device's
 * date have no effect after a synchronisation. SyncTime starts the routine sync, which asks until
 * it has an answer or gives up, and then raises one of two events. Readers see a new time only
 * after SetServerTime or Tick.
 */
#include "core/time/TimeSyncService.h"

#include "core/connectivity/Connection.h"
#include "engine/device/Log.h"
#include "engine/window/Lifecycle.h"

#include <stdexcept>
#include <utility>

namespace Quillmere {
namespace {

/// In seconds.
constexpr double oldestAnswer = 30;

}

// The newest service becomes the instance and the destructor puts the former one back, so nested
// services must be destroyed in reverse order. Without a server or routines the clock still runs,
// but SyncTime does nothing.
TimeSyncService::TimeSyncService(const Clock& clock, ServerClock* server, Routines* routines, Lifecycle* lifecycle,
                                 Connection* connection)
    : _former(std::exchange(_instance, this)), _clock(clock), _server(server) {
    SetServerTime(DateTime(clock.utc()));
    if (routines) _routines.emplace(*routines);
    if (lifecycle) {
        // Without AutoResync the state survives a pause, as nothing here would ask again on
        // resuming.
        lifecycle->paused.add(*this, [this] { _synced = _synced && !AutoResync; });
        lifecycle->resumed.add(*this, [this] {
            if (AutoResync) SyncTime();
        });
    }
    if (connection)
        connection->OnConnectivityChange.add(*this, [this](const ConnectivityChangedEventArgs& now) {
            if (AutoResync && now.IsConnected && now.IsServerReachable) SyncTime();
        });
}

TimeSyncService& TimeSyncService::Instance() {
    if (!_instance) throw std::logic_error("There is no TimeSyncService yet.");
    return *_instance;
}

void TimeSyncService::SetServerTime(DateTime serverTime) {
    _serverTime = serverTime;
    // Must be set before Tick, which would otherwise add the seconds since the previous
    // synchronisation to the new time.
    _realTimeOffset = _clock.seconds();
    Tick();
}

void TimeSyncService::Tick() { _now = _serverTime.addSeconds(_clock.seconds() - _realTimeOffset); }

void TimeSyncService::SyncTime() {
    if (_syncing || !_server || !_routines) return;
    _synced = false;
    _syncing = true;
    Log::info("Sync Time");
    _routines->start(sync());
}

Routine TimeSyncService::sync() {
    // Failures 0, 1 and 2 are followed at once by another request and failure 3 ends the loop, so
    // the server gets at most four.
    for (int retries = 0; !_synced; ++retries) {
        try {
            const double asked = _clock.seconds();
            const DateTime answer = co_await _server->GetServerTime();
            // The answer is the server's time at the request, which is outdated if the device has slept since.
            if (_clock.seconds() - asked > oldestAnswer) throw std::runtime_error("the answer is too old");
            SetServerTime(answer);
            _synced = true;
        } catch (const std::exception& error) {
            const bool givesUp = retries == retryAmount;
            Log::error(QStringLiteral("Sync Time Error (%1) - %2").arg(error.what(), givesUp ? "Abbort" : "Retry"));
            if (givesUp) break;
        }
    }
    // Cleared before the events, so that a handler may call SyncTime again.
    _syncing = false;
    _synced ? OnTimeSynced() : OnTimeSyncError();
}

}
