/*
 * Builds a flight from a template and queues it for display, provided that both of its places are
 * known.
 */
#include "ui/flights/Flights.h"

#include "engine/data/EnumNames.h"

namespace Quillmere {

void Flights::fly(const UIParticleAnimationTemplate* flight, double amount, const FlightOptions& options) const {
    if (!flight) return;
    const QString start = options.start.isEmpty() ? enumName(flight->startPosition) : options.start;
    const QString end = enumName(flight->endPosition);
    // Create throws when a place is missing, so this check is what lets a flight be left out
    // quietly.
    if (!_creation.CanCreate(start, end)) return;
    UIParticleAnimationDataCreationService::Completion answer;
    // Without an answer key the completion stays empty.
    if (options.answer) answer = _answers.GetAction(*options.answer);
    _queue.PushAnimationData(_creation.Create(flight, amount, options.type, start, end, std::move(answer)));
}

}
