#include "rewards/dailybonus/BuyDailyBonusRewardPopup.h"

#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/displays/RewardDisplay.h"
#include "ui/back/BackActionService.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void BuyDailyBonusRewardPopup::Construct(const DailyBonusOffer& offer, const DailyBonusService& service,
                                         const CurrencyFormattingService& format, BackActionService& backActions) {
    _card = offer.Card;
    _index = offer.Index;
    _service = &service;
    _backActions = &backActions;
    _costs = service.PriceOfReward();
    _rewards = RewardDisplay::Of(*offer.Card->Rewards.at(offer.Index), format);
    emit constructed();
}

void BuyDailyBonusRewardPopup::frame(double) {
    if (_card->DailyBonusClaimable || DailyBonusService::IsOver(*_card)) StartOutAnimation();
}

void BuyDailyBonusRewardPopup::unlock() {
    _service->BuyReward(*_card, _index);
    StartOutAnimation();
}

void BuyDailyBonusRewardPopup::buyFailed() {
    StartOutAnimation();
    _backActions->PerformBackAction();
}

PopupViewModel& PopupCreationService::CreateBuyDailyBonusRewardPopup(std::shared_ptr<DailyBonusCardData> card,
                                                                     int index) {
    return make("BuyDailyBonusRewardPopupLook.qml", DailyBonusOffer{std::move(card), index});
}

}
