#pragma once

#include "core/configuration/Config.h"
#include "engine/events/Event.h"
#include "engine/storage/FileRepository.h"

#include <optional>

namespace Quillmere {

/// Keeps the downloaded configuration on the device, and knows which version this run uses.
class ConfigRepository : public FileRepository<Config> {
public:
    explicit ConfigRepository(const DataFolder& folder) : FileRepository(folder) {}

    /// The version that this run uses; not set until the loader has chosen.
    std::optional<Version> CurrentConfigVersion;
    /// The highest that the configuration service offers.
    std::optional<Version> MaxConfigVersion;

    void SetCurrentConfigVersion(const Version& version) {
        CurrentConfigVersion = version;
        OnCurrentConfigVersionChanged();
    }
    void SetMaxConfigVersion(const Version& version) {
        MaxConfigVersion = version;
        OnMaxConfigVersionChanged();
    }

    /// Raised whenever a version is set, even to the same value.
    Event<> OnCurrentConfigVersionChanged, OnMaxConfigVersionChanged;
};

}
