#include "online/configuration/ConfigVersionChecker.h"

#include "core/configuration/Config.h"
#include "core/restart/RestartService.h"
#include "engine/device/Log.h"
#include "engine/window/Lifecycle.h"
#include "online/configuration/ConfigLoadService.h"
#include "state/ConfigService.h"

namespace Quillmere {

ConfigVersionChecker::ConfigVersionChecker(Routines& routines, Lifecycle& lifecycle, RestartService& restart,
                                           const ConfigService& config, const ConfigLoadService& service)
    : _restart(restart), _config(config), _service(service), _routines(routines) {
    lifecycle.resumed.add(this, &ConfigVersionChecker::check);
}

void ConfigVersionChecker::check() {
    _routines.stopAll();
    _routines.start(compare());
}

Routine ConfigVersionChecker::compare() {
    bool current = true;
    try {
        current = co_await isCurrent();
    } catch (const std::exception& fault) {
        Log::error(QStringLiteral("Failed to load config version info. Continuing game (%1)").arg(fault.what()));
    }
    if (!current) _restart.RestartApp();
}

Async<bool> ConfigVersionChecker::isCurrent() {
    const Version used = _config.Config().configVersion;
    const auto info = co_await _service.GetMetaInfo(used);
    if (!info || !info->Active) co_return false;
    Log::info("Config Is Active - Do Nothing");
    const auto versions = ConfigLoadService::CreateActiveVersionsList(co_await _service.GetVersionInfo());
    if (versions.empty()) throw std::runtime_error("no version is active");
    co_return used == _service.ChooseActiveVersion(versions);
}

}
