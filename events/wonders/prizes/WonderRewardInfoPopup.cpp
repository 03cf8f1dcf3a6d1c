#include "events/wonders/prizes/WonderRewardInfoPopup.h"

#include "events/wonders/prizes/WonderRewardEntry.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void WonderRewardInfoPopup::Construct(const ConstructionData& data) {
    _season = data.Season;
    _season->CurrentLevel.observe(*this, [this] { select(_grade); });
    select(data.Grade);
}

void WonderRewardInfoPopup::select(int grade) {
    const std::vector<WonderGradeConfig>& grades = _season->SeasonConfig.Grades;
    if (grades.empty()) return;
    const int last = int(grades.size()) - 1;
    _grade = std::clamp(grade, 0, last);
    _threshold = materialText(grades[_grade].CurrencyForCompletion);
    _reached = _grade == _season->CurrentLevel;
    _hasLower = _grade > 0;
    _hasHigher = _grade < last;
    _entries.clear();
    for (const WonderRewardConfig& config : grades[_grade].Rewards.WonderRewards)
        _entries << QVariant::fromValue(WonderRewardEntry::Of(config, int(_entries.size())));
    emit changed();
}

PopupViewModel& PopupCreationService::CreateWonderRewardInfoPopup(WonderSeasonPtr season, int grade) {
    return make("WonderRewardInfoPopupLook.qml", WonderRewardInfoPopup::ConstructionData{std::move(season), grade});
}

}
