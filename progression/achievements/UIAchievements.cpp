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
    // Progress changes with every coin, but these values rarely do, so looks are notified only then.
    const int completed = _achievements->AmountCompleted();
    const bool claimable = _achievements->HasClaimableAchievements();
    if (completed == _completed && claimable == _claimable) return;
    _completed = completed;
    _claimable = claimable;
    emit changed();
}

}
