/*
 * Binds the premium time service in the game's container as a single instance.
 */
#include "rewards/bonuses/BonusInstaller.h"

#include "engine/container/Container.h"
#include "rewards/bonuses/PremiumTimeService.h"

namespace Quillmere {

void installBonuses(Container& game) { game.single<PremiumTimeService>(); }

}
