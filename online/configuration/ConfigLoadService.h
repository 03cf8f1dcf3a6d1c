#pragma once

#include "core/configuration/Version.h"
#include "engine/data/Describe.h"
#include "engine/routines/Routine.h"

#include <optional>
#include <vector>

namespace Quillmere {

class TallowbyBackend;

/// When the configuration service last changed something.
struct LastMod {
    QString date;
    QString timezone;
    QString timezone_type;

    DESCRIBE(date, timezone, timezone_type)
};

/// What the configuration service says about one version of a document.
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

/// Asks the configuration service what there is, and chooses what this version of the game can use.
class ConfigLoadService {
public:
    /// Chooses for this game, unless for one of another version.
    explicit ConfigLoadService(TallowbyBackend& backend, const Version* game = nullptr)
        : _backend(backend), _game(game ? *game : Version::FromApplication()) {}

    /// None when the service does not know the version. These two throw when it does not answer, or makes no sense.
    Async<std::optional<TallowbyMetaInfo>> GetMetaInfo(Version version) const;
    Async<std::vector<TallowbyMetaInfo>> GetVersionInfo() const;

    static std::vector<Version> CreateActiveVersionsList(const std::vector<TallowbyMetaInfo>& records);
    /// The highest that needs no newer game, or else the lowest. There must be one.
    Version ChooseActiveVersion(std::vector<Version> versions) const;
    static Version ChooseMaxVersion(const std::vector<Version>& versions);
    bool NeedsGameUpdate(const Version& config) const { return NeedsGameUpdate(_game, config); }
    static bool NeedsGameUpdate(const Version& game, const Version& config);

private:
    TallowbyBackend& _backend;
    Version _game;
};

}
