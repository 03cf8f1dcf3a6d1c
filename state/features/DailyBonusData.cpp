/*
 * Holds the daily bonus cards, bought and monthly, and tells observers about changes to their
 * lists. Constructors register the list options by hand, as plain vectors do not announce changes
 * themselves. Each change is stored first and notified afterwards, so observers see the new state.
 */
#include "state/features/DailyBonusData.h"

#include "core/time/TimeSyncService.h"

namespace Quillmere {

DailyBonusCardData::DailyBonusCardData() {
    AddObservableOption(ObservableOptions::IndecesOfHiddenRewardsAdded);
    AddObservableOption(ObservableOptions::IndecesOfHiddenRewardsRemoved);
}

DailyBonusCardData::DailyBonusCardData(DateTime birthDate, DateTime expiresOn, DailyRewards rewards, bool monthlyCard,
                                       std::vector<int> indecesOfHiddenRewards)
    : DailyBonusCardData() {
    CardBirthDate = birthDate;
    ExpiresOn = expiresOn;
    Rewards = std::move(rewards);
    // Dating the next reward a day before the card's birth makes it due already: a card born on 10
    // May gets 9 May.
    NextRewardOn = birthDate - std::chrono::days(1);
    MonthlyCard = monthlyCard;
    _hidden = std::move(indecesOfHiddenRewards);
}

void DailyBonusCardData::AddIndecesOfHiddenRewards(int index) {
    _hidden.push_back(index);
    notifyObservers(ObservableOptions::IndecesOfHiddenRewardsAdded);
}

void DailyBonusCardData::RemoveIndecesOfHiddenRewards(int index) {
    // An unknown index changes nothing and notifies nobody. If an index was added twice, one call
    // removes only its first entry.
    const auto found = std::ranges::find(_hidden, index);
    if (found == _hidden.end()) return;
    _hidden.erase(found);
    notifyObservers(ObservableOptions::IndecesOfHiddenRewardsRemoved);
}

void DailyBonusCardData::describe(Members& members) {
    members("ExpiresOn", ExpiresOn);
    members("Expired", Expired);
    members("RewardsClaimedAmount", RewardsClaimedAmount);
    members("Rewards", Rewards);
    members("NextRewardOn", NextRewardOn);
    members("CardBirthDate", CardBirthDate);
    members("MonthlyCard", MonthlyCard);
    members("IndecesOfHiddenRewards", _hidden);
}

DailyBonusData::DailyBonusData() {
    AddObservableOption(ObservableOptions::BoughtDailyBonusCardAdded);
    AddObservableOption(ObservableOptions::BoughtDailyBonusCardRemoved);
}

void DailyBonusData::AddBoughtBonusCards(const Cards& cards) {
    _bought.insert(_bought.end(), cards.begin(), cards.end());
    // Replaces the previous batch, so during the notification observers can read exactly the cards
    // just added.
    _added = cards;
    notifyObservers(ObservableOptions::BoughtDailyBonusCardAdded);
}

void DailyBonusData::RemoveBoughtBonusCards(const Cards& cards) {
    // Cards are compared by pointer, so an equal card in another object stays in the list.
    for (const Card& card : cards)
        std::erase(_bought, card);
    _removed = cards;
    notifyObservers(ObservableOptions::BoughtDailyBonusCardRemoved);
}

void DailyBonusData::describe(Members& members) {
    members("MonthlyDailyBonusCard", MonthlyDailyBonusCard);
    members("BoughtDailyBonusCards", _bought);
    members("MonthlyCardTriggerDate", MonthlyCardTriggerDate);
}

std::unique_ptr<DailyBonusData> DailyBonusDataRepository::makeNew() const {
    auto data = std::make_unique<DailyBonusData>();
    // A new game starts with the trigger date at the current time, not at an unset date.
    data->MonthlyCardTriggerDate = TimeSyncService::Instance().Now();
    return data;
}

}
