#include "rewards/granting/RewardInstaller.h"

#include "engine/container/Container.h"
#include "rewards/granting/RewardService.h"

namespace Quillmere {

void installRewards(Container& game) { game.single<RewardService>(); }

}
