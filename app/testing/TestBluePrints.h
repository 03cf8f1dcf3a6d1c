#pragma once

#include "production/views/FinishedBluePrints.h"

namespace Quillmere {

struct TestBluePrints : FinishedBluePrints {
    bool HasActiveBluePrint(ProducerType type) const override { return finished == type; }
    ProducerType finished = ProducerType::Undefined;
};

}
