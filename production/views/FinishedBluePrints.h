#pragma once

#include "core/kinds/ProducerType.h"
#include "engine/events/Event.h"

namespace Quillmere {

/// Tells which blueprints the player has finished. Without an implementation no producer gets its third look or its
/// star.
class FinishedBluePrints {
public:
    /// Which of a producer's levels for a new look needs the blueprint, too.
    static constexpr int VisualUpgrade = 2;

    virtual ~FinishedBluePrints() = default;
    virtual bool HasActiveBluePrint(ProducerType type) const = 0;
    Event<ProducerType> OnClaim;
};

}
