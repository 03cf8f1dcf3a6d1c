/*
 * Mirrors the record of one boss town into properties for QML. The record is looked up once in
 * created(), which also subscribes to its changes; each change, and each enabling, runs update(),
 * which copies the values and restarts the display of the time. In a run the countdown feeds
 * showTime(), otherwise the duration of the next run is shown. An ordinary town has no record, and
 * the properties keep their defaults.
 */
#include "events/bosstowns/BossTownViewModel.h"

#include "core/templates/FeatureTemplates.h"
#include "events/bosstowns/BossTownService.h"
#include "production/formatting/TimeFormattingService.h"
#include "state/features/BossTownData.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

#include <cmath>

namespace Quillmere {
namespace {

constexpr double SecondsBetweenUpdates = 0.1;

}

void BossTownViewModel::Construct(BossTownData* given, TownData* openTown, const BossTownService& bossTowns,
                                  KingdomDataRepository& kingdom, const BossTownTemplates& templates,
                                  const TimeFormattingService& format, PopupCreationService& popups,
                                  PopupHandler& popupHandler) {
    _record = given;
    _openTown = openTown;
    _bossTowns = &bossTowns;
    _kingdom = &kingdom;
    _templates = &templates;
    _format = &format;
    _popups = &popups;
    _popupHandler = &popupHandler;
}

void BossTownViewModel::created() {
    _record = find();
    if (!_record) return;
    const BossTownTemplate& look = _templates->GetTemplateOf(_record->BossTownType);
    _present = true;
    _nameKey = look.NameLocalisationKey;
    _icon = look.AdditionalBossTownTimeAdvisor;
    _resetKey = look.ResetedPushNotificationLocalisationKey;
    _record->PropertyChanged.add(*this, [this](ObservableObject&, const QString&) { update(); });
}

// A given record wins, then the town named by _locationID, then the open town. The result is
// nullptr if there is no such town or it is an ordinary one.
BossTownData* BossTownViewModel::find() const {
    if (_record) return _record;
    const TownData* town = _locationID.isEmpty() ? _openTown : _kingdom->Data().GetTownDataOfLocation(_locationID);
    return town ? _bossTowns->GetBossTownData(*town) : nullptr;
}

void BossTownViewModel::enabled() {
    if (_record) update();
}

void BossTownViewModel::update() {
    _level = _record->CurrentBossTownLevel;
    _highestLevel = _record->HighestLevelReached;
    _rewardsToClaim = _record->RewardsToClaim;
    _regionWaits = _bossTowns->NextSettingWaits(*_record);
    _neighboursLoss = qRound(100 * _bossTowns->NeighboursLoss(*_record));
    emit changed();

    // The text is cleared to force an update, for additional time changes the share even if the text stays the same.
    _time.clear();
    // The old countdown must stop first, or every change of the record would add another one
    // beside it.
    stopRoutines();
    if (_record->Active)
        start(countDown());
    else
        showTime(_record->TimeForNextSessionInSeconds, 1);
}

/// Updates the remaining time. After the end the last text stays until the town is reset.
Routine BossTownViewModel::countDown() {
    for (;;) {
        const double left = totalSeconds(_record->TimeOfReset.get() - TimeSyncService::Instance().Now());
        if (left <= 0) co_return;
        // The divisor is the whole length of the present run including added time, so the share
        // stays between 0 and 1.
        showTime(left, left / _record->TimeForNextSessionInSeconds);
        co_await seconds(SecondsBetweenUpdates);
    }
}

void BossTownViewModel::showTime(double seconds, double share) {
    const QString text = _format->FormatTime(std::floor(seconds), true);
    // The countdown comes by ten times a second, but whole seconds change only once, so this keeps
    // timeChanged rare. The share moves together with the text.
    if (text == _time) return;
    _time = text;
    _timeLeft = share;
    emit timeChanged();
}

// This and openExtraTime() dereference the record, so a look may call them only where present is
// true.
void BossTownViewModel::openRewards() {
    _popupHandler->RequestDisplayPopup(_popups->CreateBossTownRewardsPopup(*_record));
}

void BossTownViewModel::openExtraTime() {
    _popupHandler->RequestDisplayPopup(_popups->CreateAddBossTownTimePopup(*_record));
}

}
