#include "rewards/dailybonus/DailyBonusChecker.h"

#include "core/time/TimeSyncService.h"
#include "rewards/dailybonus/DailyBonusService.h"

namespace Quillmere {

namespace {

/// Corrects a date that was set while the clock was wrong. Valid dates are at most one day ahead, or two after a
/// journey to another time zone.
void correct(Observable<DateTime>& date, DateTime now) {
    if (date.get() > now + std::chrono::days(2)) date = now - std::chrono::seconds(1);
}

}

void DailyBonusChecker::Tick() {
    const DateTime now = TimeSyncService::Instance().Now();
    bool waiting = false;
    const auto check = [&](DailyBonusCardData& card) {
        correct(card.NextRewardOn, now);
        card.Expired = card.ExpiresOn < now;
        card.DailyBonusClaimable = card.NextRewardOn < now;
        waiting |= DailyBonusService::IsRewardWaiting(card);
    };
    correct(_dailyBonus.MonthlyCardTriggerDate, now);
    renewMonthlyCard(now);
    if (const DailyBonusData::Card card = _dailyBonus.MonthlyDailyBonusCard) check(*card);
    for (const DailyBonusData::Card& card : _dailyBonus.BoughtDailyBonusCards())
        check(*card);
    if (std::exchange(_rewardWaiting, waiting) != waiting) OnRewardWaitingChange();
}

void DailyBonusChecker::renewMonthlyCard(DateTime now) {
    const DailyBonusData::Card card = _dailyBonus.MonthlyDailyBonusCard;
    if (card && !DailyBonusService::IsOver(*card)) return;
    if (!_renewOn) _renewOn = now.addSeconds(_settings.RenewDelay);
    if (now < *_renewOn) return;
    _renewOn.reset();
    _dailyBonus.FormerMonthlyDailyBonusCard = card;
    _dailyBonus.MonthlyDailyBonusCard = _service.CreateMonthlyDailyBonusCardData();
}

}
