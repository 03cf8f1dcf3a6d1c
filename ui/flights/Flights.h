#pragma once

#include "ui/flights/UIActionsRepository.h"
#include "ui/flights/UIParticleAnimationsDataRepository.h"

namespace Quillmere {

struct FlightOptions {
    UIParticleType type = UIParticleType::WorldParticle;
    QString start = {};                     ///< the key of the start, if it is another one than the template's
    std::optional<UIActionKey> answer = {}; ///< the reaction of the display that the flight reaches
};

/// Starts flights that are only there to be looked at: one whose start or end is not on the screen is left out.
class Flights {
public:
    Flights(UIParticleAnimationsDataRepository& queue, const UIParticleAnimationDataCreationService& creation,
            const UIActionsRepository& answers)
        : _queue(queue), _creation(creation), _answers(answers) {}

    /// Does nothing when the look has set no template.
    void fly(const UIParticleAnimationTemplate* flight, double amount, const FlightOptions& options = {}) const;

private:
    UIParticleAnimationsDataRepository& _queue;
    const UIParticleAnimationDataCreationService& _creation;
    const UIActionsRepository& _answers;
};

}
