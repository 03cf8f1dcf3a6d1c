#include "progression/achievements/UIAchievements.h"

#include "progression/achievements/Achievements.h"

namespace Quillmere {

void UIAchievements::Construct(Achievements& achievements) {
    _achievements = &achievements;
    _ids = achievements.Ids();
    _count = achievements.AmountAll();
    achievements.OnClaim.add(this, &UIAchievements::update);
    achievements.OnProgressChange.add(this, &UIAchievements::update);
    update();
}

void UIAchievements::update() {
    _completed = _achievements->AmountCompleted();
    _claimable = _achievements->HasClaimableAchievements();
    emit changed();
}

}
