#include "events/wonders/screen/SelectedSeason.h"

#include "core/time/TimeSyncService.h"
#include "events/wonders/model/WonderRepository.h"
#include "events/wonders/model/WonderViewModel.h"
#include "production/formatting/TimeFormattingService.h"
#include "state/kingdom/PlayerAlias.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "ui/views/NavigationService.h"

namespace Quillmere {

void SelectedSeason::Construct(WonderViewModel& viewModel, const WonderRepository& wonders,
                               const TimeFormattingService& format, PlayerAliasRepository& alias,
                               NavigationService& navigation, PopupCreationService& popups,
                               PopupHandler& popupHandler) {
    _viewModel = &viewModel;
    _wonders = &wonders;
    _format = &format;
    _alias = &alias;
    _navigation = &navigation;
    _popups = &popups;
    _popupHandler = &popupHandler;
}

void SelectedSeason::created() {
    _viewModel->CurrentSelectedSeason.observe(this, &SelectedSeason::follow);
    follow();
}

void SelectedSeason::follow() {
    _season = _viewModel->CurrentSelectedSeason;
    if (!_season) return;
    _seasonChanges = _season->PropertyChanged.subscribe([this](ObservableObject&, const QString&) {
        const int former = _grade;
        show();
        if (_grade > former) emit gradeReached();
    });
    show();
}

void SelectedSeason::show() {
    QStringList thresholds;
    for (const WonderGradeConfig& grade : _season->SeasonConfig.Grades)
        thresholds << materialText(grade.CurrencyForCompletion);
    if (std::exchange(_thresholds, thresholds) != thresholds) emit thresholdsChanged();

    _grade = _season->CurrentLevel;
    _donated = materialText(_season->CurrentDonatedCurrency);
    _needed = materialText(_season->CurrencyNeededForNextGrade());
    _progress = _season->progress();
    _complete = _grade == thresholds.size() - 1;
    _running = _season->Running;
    _current = _viewModel->showsCurrentSeason();
    _hasFormer = bool(_wonders->Wonder()->FormerSeason.get());
    _endDate = _season->endDateText();
    emit changed();
    showTime();
}

void SelectedSeason::showTime() {
    if (!_season) return;
    const DateTime now = TimeSyncService::Instance().Now();
    const auto left = std::chrono::duration_cast<std::chrono::milliseconds>(_season->SeasionEndDate.get() - now);
    const QString countdown = _format->FormatTime(left, true);
    if (std::exchange(_countdown, countdown) == countdown) return;
    _timeProgress = _season->progressAt(now);
    emit timeChanged();
}

void SelectedSeason::switchSeason() { _viewModel->switchSeason(); }

void SelectedSeason::showRewards(int grade) {
    if (_season && !_popup) open(_popups->CreateWonderRewardInfoPopup(_season, grade < 0 ? _grade : grade));
}

void SelectedSeason::donate() {
    if (!_running || _popup) return;
    if (_alias->Data().AliasType() != AliasType::None) return open(_popups->CreateWonderDonatePopup());
    _navigation->OpenAccount();
    open(_popups->CreateChooseAliasPopup());
}

void SelectedSeason::open(PopupViewModel& popup) {
    _popup = &popup;
    _popupHandler->RequestDisplayPopup(popup);
}

}
