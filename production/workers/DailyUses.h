#pragma once

#include "core/kinds/UsageType.h"

namespace Quillmere {

/// How often managers and power-ups may be used in a day. The player's VIP level decides it.
class DailyUses {
public:
    virtual ~DailyUses() = default;

    virtual int Level() const = 0;
    virtual int MaxLevel() const = 0;
    virtual int GetUses(UsageType type) const = 0;
};

}
