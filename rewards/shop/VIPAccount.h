#pragma once

#include "engine/events/Event.h"

namespace Quillmere {

/// The interface through which the shop uses the VIP levels.
class VIPAccount {
public:
    virtual ~VIPAccount() = default;

    virtual int Points() const = 0;
    virtual void SetPoints(int points) = 0;
    virtual int MaxLevel() const = 0;
    virtual int GetLevelForPoints(int points) const = 0;
    /// The points of the next level, or of the highest one when the player has reached it.
    virtual int PointsForNextLevel() const = 0;

    Event<> OnPointsChange;
};

}
