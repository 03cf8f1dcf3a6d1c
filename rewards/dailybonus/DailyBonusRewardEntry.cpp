#include "rewards/dailybonus/DailyBonusRewardEntry.h"

#include "core/cheats/CheatSettings.h"
#include "core/templates/FeatureTemplates.h"
#include "core/time/TimeSyncService.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/displays/RewardDisplay.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

namespace {

constexpr double secondsOfDay = 86400;

double secondsUntil(DateTime moment) { return totalSeconds(moment - TimeSyncService::Instance().Now()); }

int sizeOf(DailyBonusRewardType slot) {
    if (slot == DailyBonusRewardType::LargeRevealed) return 3;
    return slot == DailyBonusRewardType::MediumRevealed || slot == DailyBonusRewardType::MediumHidden ? 2 : 1;
}

}

void DailyBonusRewardEntry::Construct(const DailyBonusData::Card& card, const DailyBonusCardTemplate& layout,
                                      const DailyBonusService& service, PopupCreationService& popups,
                                      PopupHandler& popupHandler, const CurrencyFormattingService& format,
                                      const CheatSettings* cheats) {
    _card = card;
    _service = &service;
    _popups = &popups;
    _popupHandler = &popupHandler;
    _cheats = cheats;
    _rewards = RewardDisplay::Of(*card->Rewards.at(_index), format);
    // Cards from older versions may have more days than the current layout.
    if (std::size_t(_index) < layout.DailyBonusRewardTypes.size()) _size = sizeOf(layout.DailyBonusRewardTypes[_index]);
    emit constructed();
}

bool DailyBonusRewardEntry::isHidden() const { return std::ranges::count(_card->IndecesOfHiddenRewards(), _index); }

DailyBonusRewardEntry::State DailyBonusRewardEntry::state() const {
    const int claimed = _card->RewardsClaimedAmount;
    if (_index < claimed) return Claimed;
    const double day = _cheats && _cheats->CheatsEnabled ? 3 : secondsOfDay;
    if (_card->Expired || secondsUntil(_card->ExpiresOn) / day + claimed < _index) return Unreachable;
    if (_index > claimed) return Later;
    return _card->DailyBonusClaimable ? Claimable : Waiting;
}

void DailyBonusRewardEntry::frame(double) {
    const State now = state();
    const bool hidden = isHidden();
    const bool changed = now != _state || hidden != _hidden;
    _state = now;
    _hidden = hidden;
    if (changed) emit stateChanged();
    if (now != Waiting) return;
    const double waiting = std::clamp(secondsUntil(_card->NextRewardOn) / secondsOfDay, 0., 1.);
    if (std::exchange(_waiting, waiting) != waiting) emit waitingChanged();
}

/// A reward of diamonds is sold only if it holds more diamonds than it costs.
bool DailyBonusRewardEntry::isForSale() const {
    return std::ranges::any_of(_rewards, [this](const QVariant& each) {
        const auto part = each.value<RewardDisplay>();
        return part.type != RewardType::Diamonds || part.count > _service->PriceOfReward();
    });
}

void DailyBonusRewardEntry::tap() {
    const State now = state();
    if (now == Waiting && isForSale())
        return _popupHandler->RequestDisplayPopup(_popups->CreateBuyDailyBonusRewardPopup(_card, _index));
    if (now != Claimable) return;
    if (isHidden())
        scratch();
    else
        claim();
}

void DailyBonusRewardEntry::scratch() {
    if (_scratches == giftStages)
        _card->RemoveIndecesOfHiddenRewards(_index);
    else
        _scratches += 1;
    emit scratched();
}

void DailyBonusRewardEntry::claim() {
    if (_service->Claim(*_card)) emit claimed();
}

}
