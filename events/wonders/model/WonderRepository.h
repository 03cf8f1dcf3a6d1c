#pragma once

#include "engine/random/Random.h"
#include "engine/routines/Task.h"
#include "events/wonders/model/Wonder.h"

namespace Quillmere {

class ConfigService;
class TimeSyncService;
class WonderDataRepository;
class WonderService;

/// Loads the wonder once, ends its season when the time has come, and fetches the next. Whatever the backend gets
/// wrong is logged and asked for again later.
class WonderRepository : public Listener {
public:
    WonderRepository(const ConfigService& config, WonderDataRepository& data, WonderService& service,
                     const TimeSyncService& time, Routines& routines);

    /// Done when the wonder has loaded. The first call begins to load it.
    Task<Quillmere::Wonder*> GetWonder();
    /// None until it has loaded.
    Quillmere::Wonder* Wonder() const { return _wonder.get(); }
    /// Asks the backend how the current season stands, as it does by itself after every donation.
    void UpdateCurrentSeason();

    void Tick();

private:
    Async<Quillmere::Wonder*> LoadWonder();
    Routine UpdateWonder();
    Routine refresh();
    Async<WonderSeasonPtr> usableCurrentSeason();
    Async<WonderSeasonPtr> seasonOrNone(int seasonID);

    const ConfigService& _config;
    WonderDataRepository& _data;
    WonderService& _service;
    const TimeSyncService& _time;
    Random _random;
    std::unique_ptr<Quillmere::Wonder> _wonder;
    std::optional<Task<Quillmere::Wonder*>> _loading;
    RoutineHandle _refreshing;
    RoutineOwner _routines;
};

}
