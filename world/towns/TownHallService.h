#pragma once

namespace Quillmere {

class ConfigService;
class TownData;

class TownHallService {
public:
    explicit TownHallService(const ConfigService& config) : _config(config) {}

    /// Opens the town hall when the town has reached its level. It never closes again.
    void CheckTownHallUnlocked(TownData& town) const;

private:
    const ConfigService& _config;
};

}
