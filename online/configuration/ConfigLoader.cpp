/*
 * Decides which configuration the game runs with: the stored one if it is still the right choice,
 * otherwise a download. Load() wraps find() and turns its result into an event: a configuration
 * means finished, null means upgrade, an exception means error. find() raises OnVersion before
 * that, as soon as the choice is made.
 */
#include "online/configuration/ConfigLoader.h"

#include "core/configuration/ConfigRepository.h"
#include "core/templates/ConfigCheck.h"
#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"
#include "online/configuration/ConfigLoadService.h"
#include "online/configuration/TallowbyBackend.h"

namespace Quillmere {

Async<bool> ConfigLoader::Load() {
    Log::info("ConfigLoader Load");
    _loaded = false;
    std::unique_ptr<Config> config;
    try {
        config = co_await find();
    } catch (const std::exception& fault) {
        Log::error(fault.what());
        OnError(_backend.LastStatus());
        co_return false;
    }
    // Set before the events, so that their listeners already see the new state. The events are
    // raised outside the try block, so a listener's exception is not reported as a failed load.
    _loaded = bool(config);
    if (config)
        OnLoadFinished(*config);
    else
        OnUpgradeNeeded();
    co_return _loaded;
}

Async<std::unique_ptr<Config>> ConfigLoader::find() {
    std::unique_ptr<Config> stored = readStored();
    if (stored) {
        const auto info = co_await _service.GetMetaInfo(stored->configVersion);
        const bool active = info && info->Active;
        Log::info(active ? "Config Is Active - Do Nothing" : "Config Is Not Active - Load Fresh");
        if (!active) stored.reset();
    }
    if (!stored) Log::info("Load New Active Version");

    // The list is fetched even when the stored version is active, because a higher usable one may
    // have been added since.
    const auto versions = ConfigLoadService::CreateActiveVersionsList(co_await _service.GetVersionInfo());
    if (versions.empty()) throw std::runtime_error("No version of the configuration is active.");
    const Version chosen = _service.ChooseActiveVersion(versions);
    // Without a usable stored file the maximum is just the chosen version: with 1.4.0 and 1.3.0
    // active and game 1.3.5, the first load sets 1.3.0 and the next one 1.4.0.
    _repository.SetMaxConfigVersion(stored ? ConfigLoadService::ChooseMaxVersion(versions) : chosen);
    _repository.SetCurrentConfigVersion(chosen);
    OnVersion(chosen);
    if (stored && stored->configVersion == chosen) co_return stored;

    Log::info("Load Config Version " + chosen.ToString());
    if (_service.NeedsGameUpdate(chosen)) co_return nullptr;
    co_return co_await download(chosen);
}

std::unique_ptr<Config> ConfigLoader::readStored() const {
    if (!_repository.HasFile()) {
        Log::info("No Repository File - Load Fresh");
        return nullptr;
    }
    try {
        auto config = std::make_unique<Config>(_repository.Load());
        checkConfig(*config, _world);
        return config;
    } catch (const std::exception& fault) {
        Log::info(QStringLiteral("Corrupt Repository File - Load Fresh (%1)").arg(fault.what()));
        return nullptr;
    }
}

/// Downloads a configuration and stores it, but only after checking that the game can use it.
Async<std::unique_ptr<Config>> ConfigLoader::download(Version version) {
    auto config = std::make_unique<Config>(fromJson<Config>(co_await _backend.GetConfig(version)));
    // The requested version replaces whatever the document says, because find() later compares the
    // stored number with the chosen one; a different number would cause a download at each load.
    config->configVersion = version;
    checkConfig(*config, _world);
    _repository.Save(*config);
    co_return config;
}

void ConfigLoader::Upgrade() const { _backend.OpenMarket(); }

}
