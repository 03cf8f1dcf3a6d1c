/*
 * Registers the service for level-up bonuses in the game's container as a single.
 */
#include "rewards/levelup/LevelUpInstaller.h"

#include "engine/container/Container.h"
#include "rewards/levelup/LevelUpBonusService.h"

namespace Quillmere {

void installLevelUpBonus(Container& game) { game.single<LevelUpBonusService>(); }

}
