#include "rewards/bonuses/BonusInstaller.h"

#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "engine/container/Container.h"
#include "rewards/bonuses/EventfulDaysService.h"
#include "rewards/bonuses/OfflineTimeHandler.h"
#include "rewards/bonuses/OfflineTimeService.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/bonuses/ProductionBonusService.h"
#include "rewards/granting/RewardService.h"
#include "rewards/levelup/LevelUpBonusService.h"

namespace Quillmere {

void installBonuses(Container& game) {
    game.single<ProductionBonusService>();
    game.single<EventfulDaysService>();
    game.single<PremiumTimeService>();
    game.single<OfflineTimeService>();
    game.single<LevelUpBonusService>();
    game.single<RewardService>();
    game.single<OfflineTimeHandler>().initialise(&OfflineTimeHandler::Initialize);
}

}
