#pragma once

#include "engine/events/Event.h"

namespace Quillmere {

/// What the shop needs of the VIP levels.
class VIPAccount {
public:
    virtual ~VIPAccount() = default;

    virtual int Points() const = 0;
    virtual void SetPoints(int points) = 0;
    virtual int MaxLevel() const = 0;
    virtual int GetLevelForPoints(int points) const = 0;
    /// At the highest level those of that level.
    virtual int PointsForNextLevel() const = 0;

    Event<> OnPointsChange;
};

}
