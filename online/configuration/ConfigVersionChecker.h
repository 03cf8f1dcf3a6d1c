#pragma once

#include "engine/routines/Routine.h"

namespace Quillmere {

class ConfigLoadService;
class ConfigService;

/// Whether the configuration that the game runs with is still the one to use.
class ConfigVersionChecker {
public:
    ConfigVersionChecker(const ConfigService& config, const ConfigLoadService& service)
        : _config(config), _service(service) {}

    /// Also true when the service does not answer.
    Async<bool> IsCurrent() const;

private:
    Async<bool> compare() const;

    const ConfigService& _config;
    const ConfigLoadService& _service;
};

}
