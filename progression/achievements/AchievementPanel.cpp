#include "progression/achievements/AchievementPanel.h"

#include "production/formatting/CurrencyFormattingService.h"
#include "progression/achievements/Achievements.h"

namespace Quillmere {

void AchievementPanel::Construct(Achievements& achievements, const CurrencyFormattingService& format) {
    _achievements = &achievements;
    _format = &format;
    Set(achievements.LoadLast(_id));
}

void AchievementPanel::Set(Achievement* achievement) {
    _currentAchievement = achievement;
    _progressUpdates = achievement->OnProgressUpdate.subscribe([this] { refresh(); });
    refresh();
}

void AchievementPanel::refresh() {
    const Achievement& shown = *_currentAchievement;
    _level = shown.Level();
    _completed = shown.Completed();
    _claimed = shown.Claimed();
    _stars = _level - 1 + _completed;
    _progress = shown.PercentCompleted();
    _current = _format->FormatCurrency(shown.Current());
    _goal = _format->FormatCurrency(shown.Max(), true);
    _reward = shown.Reward();
    emit changed();
}

void AchievementPanel::claim() {
    if (!_completed || _claimed) return;
    emit rewarded(_reward);
    _achievements->Claim(*_currentAchievement);
    Set(_achievements->LoadLast(_id));
}

}
