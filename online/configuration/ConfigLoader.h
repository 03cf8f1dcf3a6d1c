#pragma once

#include "core/configuration/Version.h"
#include "engine/events/Event.h"
#include "engine/routines/Routine.h"

namespace Quillmere {

class ConfigLoadService;
class ConfigRepository;
class TallowbyBackend;
struct Config;
struct WorldTemplates;

/// Sees to it that the device holds the newest configuration that this version of the game can use.
class ConfigLoader {
public:
    ConfigLoader(const ConfigLoadService& service, TallowbyBackend& backend, ConfigRepository& repository,
                 const WorldTemplates& world)
        : _service(service), _backend(backend), _repository(repository), _world(world) {}

    /// Ends with one of the last three events, and with whether there is a configuration.
    /// A load that nobody awaits any more ends without.
    Async<bool> Load();
    /// Opens the page of the game in its store.
    void Upgrade() const;

    bool IsConfigLoaded() const { return _loaded; }

    Event<Version> OnVersion; ///< the one that it has settled on
    Event<> OnUpgradeNeeded;  ///< only a newer game could use the configuration
    Event<> OnError;
    Event<const Config&> OnLoadFinished;

private:
    /// None when only a newer game could use it.
    Async<std::unique_ptr<Config>> find();
    std::unique_ptr<Config> readStored() const;
    Async<std::unique_ptr<Config>> download(Version version);

    const ConfigLoadService& _service;
    TallowbyBackend& _backend;
    ConfigRepository& _repository;
    const WorldTemplates& _world;
    bool _loaded = false;
};

}
