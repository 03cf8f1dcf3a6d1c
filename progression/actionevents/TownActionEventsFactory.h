#pragma once

#include <memory>

namespace Quillmere {

class ActionEvent;
class Clock;
class ConfigService;
class Random;
class TownData;

class TownActionEventsFactory {
public:
    TownActionEventsFactory(const ConfigService& config, Random& random, const Clock& clock)
        : _config(config), _random(random), _clock(clock) {}

    /// Makes an event for a random built producer of the town. Null when there is none.
    std::shared_ptr<ActionEvent> GenerateActionEvent(const TownData& town) const;

private:
    const ConfigService& _config;
    Random& _random;
    const Clock& _clock;
};

}
