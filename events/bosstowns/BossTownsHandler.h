#pragma once

#include "engine/events/Listener.h"

#include <deque>

namespace Quillmere {

class BossTownData;
class BossTownService;
class ConfigService;
class TownData;

/// Updates the records of the boss towns: a run begins with the first upgrade in the town, and ends when its time is
/// over.
class BossTownsHandler {
public:
    BossTownsHandler(const BossTownService& service, const ConfigService& config)
        : _service(service), _config(config) {}

    void Initialize();
    void Tick();

private:
    class Follower : public Listener {
    public:
        Follower(TownData& town, BossTownData& record, const BossTownService& service, const ConfigService& config);
        void checkExpiry() const;

    private:
        void fillFromConfiguration() const;
        void checkBegin() const;
        void updateLevels() const;
        void countRewardsToClaim() const;

        TownData& _town;
        BossTownData& _record;
        const BossTownService& _service;
        const ConfigService& _config;
    };

    const BossTownService& _service;
    const ConfigService& _config;
    std::deque<Follower> _followers;
};

}
