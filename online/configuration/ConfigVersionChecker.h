#pragma once

#include "engine/events/Listener.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

class ConfigLoadService;
class ConfigService;
class Lifecycle;
class RestartService;

/// Starts the game again when it comes back and its configuration is no longer the one to use.
class ConfigVersionChecker : public Listener {
public:
    ConfigVersionChecker(Routines& routines, Lifecycle& lifecycle, RestartService& restart, const ConfigService& config,
                         const ConfigLoadService& service);

private:
    void check();
    Routine compare();
    Async<bool> isCurrent();

    RestartService& _restart;
    const ConfigService& _config;
    const ConfigLoadService& _service;
    RoutineOwner _routines;
};

}
