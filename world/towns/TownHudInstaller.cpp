#include "world/towns/TownHudInstaller.h"

#include "engine/container/Container.h"
#include "state/KingdomDataRepository.h"
#include "ui/flights/UIActionsRepository.h"
#include "ui/flights/UIParticleAnimationsDataRepository.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "ui/sound/SoundService.h"

namespace Quillmere {

void installHud(Container& game) {
    game.single<SoundService>().lateTick(&SoundService::LateTick);
    game.single<UIActionsRepository>();
    game.single<UIParticleAnimationsDataRepository>();
    game.single<UIParticleAnimationDataCreationService>();
}

}
