#pragma once

#include "engine/random/Random.h"
#include "engine/routines/Task.h"
#include "events/wonders/model/Wonder.h"

namespace Quillmere {

class ConfigService;
class WonderDataRepository;
class WonderService;

/// Loads the wonder from the backend once, and changes to the next season when the current one ends. It saves nothing
/// itself. Invalid answers are logged, and the request is repeated later.
class WonderRepository : public Listener {
public:
    WonderRepository(const ConfigService& config, WonderDataRepository& data, WonderService& service,
                     Routines& routines);

    /// A task that is done when the wonder has loaded. The first call starts loading.
    Task<Quillmere::Wonder*> GetWonder();
    /// None until it has loaded.
    Quillmere::Wonder* Wonder() const { return _wonder.get(); }
    /// Updates the current season from the backend. This also happens automatically after every donation.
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
    Random _random;
    std::unique_ptr<Quillmere::Wonder> _wonder;
    std::optional<Task<Quillmere::Wonder*>> _loading;
    RoutineHandle _refreshing;
    RoutineOwner _routines;
};

}
