#pragma once

#include "core/configuration/Version.h"
#include "engine/data/Describe.h"
#include "engine/routines/Routine.h"

#include <optional>
#include <vector>

namespace Quillmere {

class TallowbyBackend;

/// The date of a change at the configuration service.
struct LastMod {
    QString date;
    QString timezone;
    QString timezone_type;

    DESCRIBE(date, timezone, timezone_type)
};

/// The configuration service's record of one version of a document.
struct TallowbyMetaInfo {
    QString Id;
    QString Version;
    bool Active = false;
    LastMod LastConfigModification;
    QString LastModHash;
    int MajorVersion = 0;
    int MinorVersion = 0;
    int PatchVersion = 0;

    void describe(Members& members) {
        members("id", Id);
        members("version", Version);
        members("active", Active);
        members("last_config_modification", LastConfigModification);
        members("last_config_modified_hash", LastModHash);
        members("major_version", MajorVersion);
        members("minor_version", MinorVersion);
        members("patch_version", PatchVersion);
    }
};

/// Asks the configuration service for its versions, and chooses one that this version of the game can use.
class ConfigLoadService {
public:
    /// Chooses for this version of the game, or for the given one.
    explicit ConfigLoadService(TallowbyBackend& backend, const Version* game = nullptr)
        : _backend(backend), _game(game ? *game : Version::FromApplication()) {}

    /// No value when the service does not know the version. Both functions throw when it does not answer, or not
    /// validly.
    Async<std::optional<TallowbyMetaInfo>> GetMetaInfo(Version version) const;
    Async<std::vector<TallowbyMetaInfo>> GetVersionInfo() const;

    static std::vector<Version> CreateActiveVersionsList(const std::vector<TallowbyMetaInfo>& records);
    /// The highest version that needs no newer game, or else the lowest one. The list must not be empty.
    Version ChooseActiveVersion(std::vector<Version> versions) const;
    static Version ChooseMaxVersion(const std::vector<Version>& versions);
    bool NeedsGameUpdate(const Version& config) const { return NeedsGameUpdate(_game, config); }
    static bool NeedsGameUpdate(const Version& game, const Version& config);

private:
    TallowbyBackend& _backend;
    Version _game;
};

}
