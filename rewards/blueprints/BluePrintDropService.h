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

    /// One of the missing parts that can drop, with its rarity as its weight. None when no such part is left.
    std::optional<BluePrintPart> RandomNewWeighted() const;

private:
    const BluePrintService& _bluePrints;
    Random& _random;
};

}
