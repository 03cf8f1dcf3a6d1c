#include "progression/achievements/AchievementInstaller.h"

#include "engine/container/Container.h"
#include "progression/achievements/AchievementChecker.h"
#include "progression/achievements/Achievements.h"
#include "progression/achievements/OnlineAchievements.h"

namespace Quillmere {

void installAchievements(Container& game) {
    game.single<Achievements>();
    game.single<OnlineAchievements>().initialise(&OnlineAchievements::Initialize);
    game.single<AchievementChecker>().initialise(&AchievementChecker::Initialize);
}

}
