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

/// Loads the newest configuration that this version of the game can use, and stores it on the device.
class ConfigLoader {
public:
    ConfigLoader(const ConfigLoadService& service, TallowbyBackend& backend, ConfigRepository& repository,
                 const WorldTemplates& world)
        : _service(service), _backend(backend), _repository(repository), _world(world) {}

    /// Raises one of the last three events, and returns whether there is a configuration. A load whose awaiter was
    /// stopped raises none.
    Async<bool> Load();
    /// Opens the page of the game in its store.
    void Upgrade() const;

    bool IsConfigLoaded() const { return _loaded; }

    Event<Version> OnVersion; ///< the version that was chosen
    Event<> OnUpgradeNeeded;  ///< the configuration needs a newer version of the game
    Event<int> OnError;       ///< the HTTP status of the last answer, 0 when none came
    Event<const Config&> OnLoadFinished;

private:
    /// Null when the configuration needs a newer version of the game.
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
