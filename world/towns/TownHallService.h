#pragma once

namespace Quillmere {

class ConfigService;
class TownData;

class TownHallService {
public:
    explicit TownHallService(const ConfigService& config) : _config(config) {}

    /// Unlocks the town hall when the town has reached the necessary level. It stays unlocked.
    void CheckTownHallUnlocked(TownData& town) const;

private:
    const ConfigService& _config;
};

}
