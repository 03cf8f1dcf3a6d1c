#include "rewards/dailybonus/DailyBonusInstaller.h"

#include "engine/container/Container.h"
#include "rewards/dailybonus/DailyBonusChecker.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/dailybonus/MonthlyDailyBonusCardShowChecker.h"

namespace Quillmere {

void installDailyBonus(Container& game) {
    game.single<DailyBonusService>();
    game.value(DailyBonusChecker::Settings());
    game.single<DailyBonusChecker>().tick(&DailyBonusChecker::Tick);
    game.value(MonthlyDailyBonusCardShowChecker::Settings());
    game.single<MonthlyDailyBonusCardShowChecker>()
        .initialise(&MonthlyDailyBonusCardShowChecker::Initialize)
        .tick(&MonthlyDailyBonusCardShowChecker::Tick);
}

}
