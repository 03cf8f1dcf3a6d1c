#pragma once

#include "core/configuration/RewardConfig.h"
#include "core/observable/Observable.h"
#include "engine/time/DateTime.h"
#include "state/saving/GenericDataRepository.h"

namespace Quillmere {

/// The rewards of a card in the order of its days. Several days and cards may share a reward object.
using DailyRewards = std::vector<std::shared_ptr<const RewardConfig>>;

/// A card that gives one reward a day.
class DailyBonusCardData : public ObservableObject {
public:
    static constexpr RecordLayout Layout{"DailyBonusCardData", 1};
    struct ObservableOptions {
        static inline const QString ExpiresOn = QStringLiteral("ExpiresOn");
        static inline const QString Expired = QStringLiteral("Expired");
        static inline const QString DailyBonusClaimable = QStringLiteral("DailyBonusClaimable");
        static inline const QString RewardsClaimedAmount = QStringLiteral("RewardsClaimedAmount");
        static inline const QString NextRewardOn = QStringLiteral("NextRewardOn");
        static inline const QString CardBirthDate = QStringLiteral("CardBirthDate");
        static inline const QString IndecesOfHiddenRewardsAdded = QStringLiteral("IndecesOfHiddenRewardsAdded");
        static inline const QString IndecesOfHiddenRewardsRemoved = QStringLiteral("IndecesOfHiddenRewardsRemoved");
    };
    /// An empty record, to be filled from its stored form.
    DailyBonusCardData();
    /// A new card, whose first reward can be claimed at once.
    DailyBonusCardData(DateTime birthDate, DateTime expiresOn, DailyRewards rewards, bool monthlyCard,
                       std::vector<int> indecesOfHiddenRewards);

    Observable<DateTime> CardBirthDate{this, ObservableOptions::CardBirthDate};
    Observable<DateTime> ExpiresOn{this, ObservableOptions::ExpiresOn};
    Observable<bool> Expired{this, ObservableOptions::Expired};

    DailyRewards Rewards;
    /// The number of claimed rewards, which is also the index of the next one.
    Observable<int> RewardsClaimedAmount{this, ObservableOptions::RewardsClaimedAmount};
    Observable<DateTime> NextRewardOn{this, ObservableOptions::NextRewardOn};
    Observable<bool> DailyBonusClaimable{this, ObservableOptions::DailyBonusClaimable};

    /// Whether this is the free card that the player gets each month; other cards are bought.
    bool MonthlyCard = false;

    /// The rewards that the player does not see yet.
    const std::vector<int>& IndecesOfHiddenRewards() const { return _hidden; }
    void AddIndecesOfHiddenRewards(int index);
    void RemoveIndecesOfHiddenRewards(int index);

    void describe(Members& members);

private:
    std::vector<int> _hidden;
};

class DailyBonusData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "DailyBonusData";
    static constexpr RecordLayout Layout{"DailyBonusData", 1};
    struct ObservableOptions {
        static inline const QString MonthlyDailyBonusCard = QStringLiteral("MonthlyDailyBonusCard");
        static inline const QString BoughtDailyBonusCardAdded = QStringLiteral("BoughtDailyBonusCardAdded");
        static inline const QString BoughtDailyBonusCardRemoved = QStringLiteral("BoughtDailyBonusCardRemoved");
        static inline const QString MonthlyCardTriggerDate = QStringLiteral("MonthlyCardTriggerDate");
    };
    using Card = std::shared_ptr<DailyBonusCardData>;
    using Cards = std::vector<Card>;

    DailyBonusData();

    Observable<Card> MonthlyDailyBonusCard{this, ObservableOptions::MonthlyDailyBonusCard};
    /// The monthly card before the current one, if it was replaced in this run.
    Card FormerMonthlyDailyBonusCard;
    /// When the monthly card may next show itself.
    Observable<DateTime> MonthlyCardTriggerDate{this, ObservableOptions::MonthlyCardTriggerDate};

    /// The oldest first.
    const Cards& BoughtDailyBonusCards() const { return _bought; }
    void AddBoughtBonusCards(const Cards& cards);
    void RemoveBoughtBonusCards(const Cards& cards);
    /// The cards that the last change added or removed.
    const Cards& BoughtDailyBonusCardsAdded() const { return _added; }
    const Cards& BoughtDailyBonusCardsRemoved() const { return _removed; }

    void describe(Members& members);

private:
    Cards _bought;
    Cards _added;
    Cards _removed;
};

class DailyBonusDataRepository : public GenericDataRepository<DailyBonusData> {
public:
    explicit DailyBonusDataRepository(RemoteSaveLoadService& saves)
        : GenericDataRepository(saves, DailyBonusData::SerializationKey) {}

private:
    std::unique_ptr<DailyBonusData> makeNew() const override;
};

}
