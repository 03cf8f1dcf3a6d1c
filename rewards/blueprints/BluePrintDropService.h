#pragma once

#include "rewards/blueprints/BluePrint.h"

#include <optional>

namespace Quillmere {

class BluePrintService;
class Random;

class BluePrintDropService {
public:
    BluePrintDropService(const BluePrintService& bluePrints, Random& random)
        : _bluePrints(bluePrints), _random(random) {}

    /// Draws one of the missing parts that can drop, weighted by their rarity. No value when no such part is left.
    std::optional<BluePrintPart> RandomNewWeighted() const;

private:
    const BluePrintService& _bluePrints;
    Random& _random;
};

}
