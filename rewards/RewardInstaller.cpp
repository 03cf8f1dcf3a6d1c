#include "rewards/RewardInstaller.h"

#include "engine/container/Container.h"
#include "rewards/dailybonus/DailyBonusChecker.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/dailybonus/MonthlyDailyBonusCardShowChecker.h"
#include "rewards/eventfuldays/EventfulDaysNotificationDataHandler.h"

namespace Quillmere {

void installRewards(Container& game) {
    game.single<DailyBonusService>();
    game.value(DailyBonusChecker::Settings());
    game.single<DailyBonusChecker>().tick(&DailyBonusChecker::Tick);
    game.value(MonthlyDailyBonusCardShowChecker::Settings());
    game.single<MonthlyDailyBonusCardShowChecker>()
        .initialise(&MonthlyDailyBonusCardShowChecker::Initialize)
        .tick(&MonthlyDailyBonusCardShowChecker::Tick);
    game.single<EventfulDaysNotificationDataHandler>()
        .initialise(&EventfulDaysNotificationDataHandler::Initialize)
        .tick(&EventfulDaysNotificationDataHandler::Tick);
}

}
