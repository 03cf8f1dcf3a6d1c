#include "rewards/dailybonus/DailyBonusCard.h"

#include "core/time/TimeSyncService.h"
#include "production/formatting/TimeFormattingService.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void DailyBonusCard::Construct(const DailyBonusData::Card& card) {
    _days = int(card->Rewards.size());
    emit constructed();
}

void DailyBonusCardStatus::Construct(const DailyBonusData::Card& card, const TimeFormattingService& format) {
    _card = card;
    _format = &format;
}

void DailyBonusCardStatus::created() {
    using Options = DailyBonusCardData::ObservableOptions;
    for (const QString& option : {Options::DailyBonusClaimable, Options::RewardsClaimedAmount, Options::Expired})
        _card->addObserver(option, this, &DailyBonusCardStatus::update);
    update();
}

void DailyBonusCardStatus::update() {
    _monthly = _card->MonthlyCard;
    _claimable = DailyBonusService::IsRewardWaiting(*_card);
    _completed = DailyBonusService::IsCompleted(*_card);
    _expired = _card->Expired;
    _claimed = _card->RewardsClaimedAmount;
    _days = int(_card->Rewards.size());
    emit changed();
}

void DailyBonusCardStatus::frame(double) {
    const double left = totalSeconds(_card->ExpiresOn.get() - TimeSyncService::Instance().Now());
    const QString text = _format->FormatTime(std::max(0., left), true);
    if (std::exchange(_timeLeft, text) != text) emit timeLeftChanged();
}

void DailyBonusMenuCardElement::Construct(const DailyBonusData::Card& card, DailyBonusDataRepository& dailyBonus,
                                          const DailyBonusService& service, PopupCreationService& popups,
                                          PopupHandler& popupHandler) {
    _card = card;
    _dailyBonus = &dailyBonus.Data();
    _service = &service;
    _popups = &popups;
    _popupHandler = &popupHandler;
}

void DailyBonusMenuCardElement::open() {
    if (_currentCard || DailyBonusService::IsOver(*_card)) return;
    _currentCard = &_popups->CreateDailyBonusCardPopup(_card);
    _popupHandler->RequestDisplayPopup(*_currentCard);
}

void DailyBonusMenuCardElement::remove() { _service->Remove(_card, *_dailyBonus); }

void DailyBonusMenuCardElement::tornDown() { _popupHandler->RemovePopup(_currentCard.get()); }

PopupViewModel& PopupCreationService::CreateDailyBonusCardPopup(std::shared_ptr<DailyBonusCardData> card) {
    return make("DailyBonusCardLook.qml", std::move(card));
}

}
