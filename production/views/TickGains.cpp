#include "production/views/TickGains.h"

#include "engine/random/Random.h"
#include "ui/sound/SoundService.h"

namespace Quillmere {

void TickGains::Construct(UIParticleAnimationsDataRepository& flights,
                          const UIParticleAnimationDataCreationService& flightCreation, Random& random,
                          SoundService* sounds) {
    _flights = &flights;
    _flightCreation = &flightCreation;
    _random = &random;
    _sounds = sounds;
}

void TickGains::show(double money, double glory) {
    if (_sounds && !_clips.isEmpty()) _sounds->PlayInstancedSound(_clips[_random->whole(0, int(_clips.size()) - 1)]);
    fly(_moneyFlight, money);
    fly(_gloryFlight, glory);
}

void TickGains::fly(const UIParticleAnimationTemplate* flight, double amount) {
    if (flight && _flightCreation->CanCreate(*flight))
        _flights->PushAnimationData(_flightCreation->Create(flight, amount, UIParticleType::WorldParticle));
}

}
