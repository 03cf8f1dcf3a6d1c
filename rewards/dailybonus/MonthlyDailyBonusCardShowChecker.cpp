#include "rewards/dailybonus/MonthlyDailyBonusCardShowChecker.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/messages/MessageKeys.h"
#include "core/messages/MessagingService.h"
#include "core/time/TimeSyncService.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"
#include "ui/scenes/LoadingSceneData.h"

namespace Quillmere {

MonthlyDailyBonusCardShowChecker::MonthlyDailyBonusCardShowChecker(
    DailyBonusDataRepository& dailyBonus, KingdomDataRepository& kingdom, const LoadingSceneData& loading,
    MessagingService& messages, const UnlockConditionsTemplateRepository& gates, PopupCreationService& popups,
    PopupHandler& popupHandler, const Settings& settings)
    : _dailyBonus(dailyBonus.Data()),
      _kingdom(kingdom.Data()),
      _loading(loading),
      _messages(messages),
      _gates(gates),
      _popups(popups),
      _popupHandler(popupHandler),
      _settings(settings) {}

void MonthlyDailyBonusCardShowChecker::Initialize() {
    _messages.AddListener(GeneralEvents::KingdomLoaded, this, &MonthlyDailyBonusCardShowChecker::onKingdomLoaded);
    _arrived = true; // the game begins on the map
    if (!_gates.isOpen(UnlockConditionType::DailyBonus))
        _gate = _gates.whenOpen(UnlockConditionType::DailyBonus, [this] {
            _firstShowing = TimeSyncService::Instance().Now().addSeconds(_settings.SecondsAfterUnlock);
        });
}

/// Waits until the scene change has ended.
void MonthlyDailyBonusCardShowChecker::Tick() {
    if (_loading.ChangingScene) return;
    const bool arrived = std::exchange(_arrived, false);
    const bool isFirst = _firstShowing && *_firstShowing <= TimeSyncService::Instance().Now();
    if (isFirst) _firstShowing.reset();
    if (isFirst || (arrived && !_firstShowing && shouldShow())) show();
}

bool MonthlyDailyBonusCardShowChecker::shouldShow() const {
    const DailyBonusData::Card card = _dailyBonus.MonthlyDailyBonusCard;
    return card && DailyBonusService::IsRewardWaiting(*card) &&
           _dailyBonus.MonthlyCardTriggerDate <= TimeSyncService::Instance().Now() && !_currentCardPopup &&
           _gates.isOpen(UnlockConditionType::DailyBonus) && !_kingdom.LoadedScenesData->CurrentTown.get();
}

void MonthlyDailyBonusCardShowChecker::show() {
    const DailyBonusData::Card card = _dailyBonus.MonthlyDailyBonusCard;
    if (!card || card->Expired) return;
    PopupViewModel& popup = _popups.CreateDailyBonusCardPopup(card);
    _popupHandler.RequestDisplayPopup(popup);
    _currentCardPopup = &popup;
    const double seconds = _settings.ShowPopupAgainAfterHours * 3600;
    _dailyBonus.MonthlyCardTriggerDate = _dailyBonus.MonthlyCardTriggerDate.get().addSeconds(seconds);
}

}
