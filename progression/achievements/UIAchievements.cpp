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
    emit changed();
}

void UIAchievements::update() {
    // Progress comes with every coin, this seldom.
    const int completed = _achievements->AmountCompleted();
    const bool claimable = _achievements->HasClaimableAchievements();
    if (completed == _completed && claimable == _claimable) return;
    _completed = completed;
    _claimable = claimable;
    emit changed();
}

}
