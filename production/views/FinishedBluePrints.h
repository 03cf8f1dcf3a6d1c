#pragma once

#include "core/kinds/ProducerType.h"
#include "engine/events/Event.h"

namespace Quillmere {

/// Tells which blueprints the player has finished. Without an implementation no producer gets its third look or its
/// star.
class FinishedBluePrints {
public:
    /// The index of the visual upgrade that also needs the blueprint.
    static constexpr int VisualUpgrade = 2;

    virtual ~FinishedBluePrints() = default;
    virtual bool HasActiveBluePrint(ProducerType type) const = 0;
    Event<ProducerType> OnClaim;
};

}
