/*
 * Compares the configuration in use with the one that would be chosen now. IsCurrent() wraps
 * compare() and turns its exceptions into true, so a failing service does not interrupt the game.
 * compare() asks for the record of the used version first, and for the whole list only if that
 * record is active.
 */
#include "online/configuration/ConfigVersionChecker.h"

#include "core/configuration/Config.h"
#include "engine/device/Log.h"
#include "online/configuration/ConfigLoadService.h"
#include "state/ConfigService.h"

namespace Quillmere {

Async<bool> ConfigVersionChecker::IsCurrent() const {
    try {
        co_return co_await compare();
    } catch (const std::exception& fault) {
        Log::error(QStringLiteral("Failed to load config version info. Continuing game (%1)").arg(fault.what()));
        co_return true;
    }
}

Async<bool> ConfigVersionChecker::compare() const {
    const Version used = _config.Config().configVersion;
    const auto info = co_await _service.GetMetaInfo(used);
    if (!info || !info->Active) co_return false;
    Log::info("Config Is Active - Do Nothing");
    const auto versions = ConfigLoadService::CreateActiveVersionsList(co_await _service.GetVersionInfo());
    // IsCurrent() catches this, so an empty list counts as current.
    if (versions.empty()) throw std::runtime_error("no version is active");
    co_return used == _service.ChooseActiveVersion(versions);
}

}
