#include "production/views/TickGains.h"

#include "engine/random/Random.h"
#include "ui/sound/SoundService.h"

namespace Quillmere {

void TickGains::Construct(const Flights& flights, Random& random, SoundService* sounds) {
    _flights = &flights;
    _random = &random;
    _sounds = sounds;
}

void TickGains::show(double money, double glory) {
    if (_sounds && !_clips.isEmpty()) _sounds->PlayInstancedSound(getRandom(_clips, *_random));
    _flights->fly(_moneyFlight, money);
    _flights->fly(_gloryFlight, glory);
}

}
