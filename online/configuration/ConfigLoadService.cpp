/*
 * Asks the backend for version records and picks the version to use. GetVersionInfo() delivers the
 * records, CreateActiveVersionsList() reduces them to the active versions, and
 * ChooseActiveVersion() picks one that suits the game. The methods keep no state between calls.
 */
#include "online/configuration/ConfigLoadService.h"

#include "engine/data/GeneralForm.h"
#include "engine/device/Log.h"
#include "online/configuration/TallowbyBackend.h"

#include <algorithm>

namespace Quillmere {

Async<std::optional<TallowbyMetaInfo>> ConfigLoadService::GetMetaInfo(Version version) const {
    try {
        co_return fromJson<std::optional<TallowbyMetaInfo>>(co_await _backend.GetMeta(version));
    } catch (const std::exception& fault) {
        // The new exception keeps only the text of the fault; a caller that wants the HTTP status
        // must ask the backend for it.
        throw std::runtime_error(std::string("MetaInfo Error: ") + fault.what());
    }
}

Async<std::vector<TallowbyMetaInfo>> ConfigLoadService::GetVersionInfo() const {
    try {
        co_return fromJson<std::vector<TallowbyMetaInfo>>(co_await _backend.GetVersions());
    } catch (const std::exception& fault) {
        throw std::runtime_error(std::string("Version Error: ") + fault.what());
    }
}

std::vector<Version> ConfigLoadService::CreateActiveVersionsList(const std::vector<TallowbyMetaInfo>& records) {
    std::vector<Version> versions;
    for (const TallowbyMetaInfo& record : records)
        if (record.Active) versions.push_back(Version::FromString(record.Version));
    return versions;
}

Version ConfigLoadService::ChooseActiveVersion(std::vector<Version> versions) const {
    Log::info("Active Versions");
    for (const Version& version : versions)
        Log::info(version.ToString());
    std::ranges::sort(versions, std::greater());
    const auto usable =
        std::ranges::find_if_not(versions, [this](const Version& version) { return NeedsGameUpdate(version); });
    // For game 1.3.5, the sorted list 1.4.0, 1.3.0, 1.2.0 gives 1.3.0. With only 1.5.0 and 1.4.0
    // nothing is usable, and the last entry, 1.4.0, is taken.
    const Version chosen = usable == versions.end() ? versions.back() : *usable;
    Log::info("Chose " + chosen.ToString());
    return chosen;
}

Version ConfigLoadService::ChooseMaxVersion(const std::vector<Version>& versions) { return std::ranges::max(versions); }

bool ConfigLoadService::NeedsGameUpdate(const Version& game, const Version& config) {
    // The patch number is left out: game 1.3.5 can use 1.3.9 but not 1.4.0. The major number
    // decides first, so game 2.0 can use 1.5.
    return std::pair(game.major, game.minor) < std::pair(config.major, config.minor);
}

}
