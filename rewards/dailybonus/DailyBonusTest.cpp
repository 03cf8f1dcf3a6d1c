#include "app/testing/TestTownView.h"
#include "core/messages/MessageKeys.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/StagePictures.h"
#include "rewards/dailybonus/BuyDailyBonusRewardPopup.h"
#include "rewards/dailybonus/DailyBonusCard.h"
#include "rewards/dailybonus/DailyBonusCardMenuElementContainer.h"
#include "rewards/dailybonus/DailyBonusChecker.h"
#include "rewards/dailybonus/DailyBonusRewardEntry.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "ui/scenes/LoadingSceneData.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using Slot = DailyBonusRewardType;

/// Cards that begin with 5 diamonds, a hidden 7 and 20.
struct DailyBonusTest : testing::Test, TestTownView {
    DailyBonusTest() {
        config.dailyBonusConfig.smallRevealedRewards = {reward(5)};
        config.dailyBonusConfig.smallHiddenRewards = {reward(7)};
        config.dailyBonusConfig.mediumRevealedRewards = {reward(20)};
    }
    void begin(std::vector<Slot> days = {Slot::SmallRevealed, Slot::SmallHidden, Slot::MediumRevealed}) {
        templates.dailyBonusCard.DailyBonusRewardTypes = std::move(days);
        begin("Town1");
    }
    void begin(const char* townId) {
        openGate(UnlockConditionType::DailyBonus);
        open(townId);
        kingdom.Data().LoadedScenesData->CurrentTown = &town(townId);
        kingdom.Data().HardCurrencyStock = 0;
        run(2.5);
    }
    static DailyRewardConfig reward(double diamonds, int frequency = 10) {
        DailyRewardConfig config;
        config.frequency = frequency;
        config.reward.rewards[RewardType::Diamonds] = diamonds;
        return config;
    }
    DailyBonusCardData& card() { return *dailyBonus.Data().MonthlyDailyBonusCard.get(); }
    bool claim() { return card().DailyBonusClaimable && get<DailyBonusService>().Claim(card()); }
    double diamonds() { return kingdom.Data().HardCurrencyStock; }

    DailyBonusRewardEntry& entry(int index) {
        auto* look = new QQmlComponent(&stage, &stage);
        look->setData("import Fernhallow\nimport QtQuick\nItem { DailyBonusRewardEntry { index: " +
                          QByteArray::number(index) + " } }",
                      QUrl());
        auto& entry = create<DailyBonusRewardEntry>(view, look, &stage.root(),
                                                    DailyBonusData::Card(dailyBonus.Data().MonthlyDailyBonusCard));
        run(0.1);
        return entry;
    }
    template<class Popup>
    Popup* popup() {
        run(0.5);
        return findBelow<Popup>(&stage.root());
    }

    LoadingSceneData& loading = get<LoadingSceneData>();
};

TEST_F(DailyBonusTest, givesOneRewardADay) {
    begin();
    EXPECT_TRUE(get<DailyBonusChecker>().IsRewardWaiting());
    frame(23 * 3600 + 59 * 60);
    EXPECT_TRUE(claim());
    EXPECT_EQ(diamonds(), 5);
    run(0.1);
    EXPECT_FALSE(claim());
    EXPECT_FALSE(get<DailyBonusChecker>().IsRewardWaiting());
    frame(60);
    run(0.1);
    EXPECT_TRUE(claim()) << "a minute later, on another day";
    EXPECT_EQ(diamonds(), 12);
    EXPECT_EQ(card().RewardsClaimedAmount, 2);
}

TEST_F(DailyBonusTest, givesNothingTwiceAcrossARestart) {
    begin();
    EXPECT_TRUE(claim());
    TestKingdom later(save());
    later.pass(60);
    DailyBonusChecker checker(later.dailyBonus, get<DailyBonusService>(), get<DailyBonusChecker::Settings>());
    checker.Tick();
    EXPECT_EQ(later.kingdom.Data().HardCurrencyStock, 5);
    EXPECT_FALSE(checker.IsRewardWaiting());
    EXPECT_EQ(later.dailyBonus.Data().MonthlyDailyBonusCard.get()->RewardsClaimedAmount, 1);
    later.pass(24 * 3600);
    checker.Tick();
    EXPECT_TRUE(checker.IsRewardWaiting());
}

TEST_F(DailyBonusTest, aClockThatWasAheadForAWhileDelaysNothing) {
    begin();
    const DateTime now = TimeSyncService::Instance().Now(), farAhead = now.addSeconds(365 * 24 * 3600.);
    card().NextRewardOn = dailyBonus.Data().MonthlyCardTriggerDate = farAhead;
    run(0.1);
    EXPECT_TRUE(claim());
    EXPECT_LE(dailyBonus.Data().MonthlyCardTriggerDate.get(), now.addSeconds(1));
}

TEST_F(DailyBonusTest, replacesTheMonthlyCardWhenItIsOver) {
    begin({Slot::SmallRevealed});
    const DailyBonusData::Card first = dailyBonus.Data().MonthlyDailyBonusCard;
    EXPECT_TRUE(claim());
    run(1);
    EXPECT_EQ(dailyBonus.Data().MonthlyDailyBonusCard.get(), first);
    run(1.5);
    const DailyBonusData::Card second = dailyBonus.Data().MonthlyDailyBonusCard;
    EXPECT_NE(second, first);
    EXPECT_TRUE(second->DailyBonusClaimable);

    frame(31 * 24 * 3600);
    run(0.1);
    EXPECT_TRUE(second->Expired);
    EXPECT_FALSE(get<DailyBonusService>().Claim(*second));
    run(2.5);
    EXPECT_NE(dailyBonus.Data().MonthlyDailyBonusCard.get(), second);
}

TEST_F(DailyBonusTest, drawsTheFrequentOnesMoreOften) {
    auto& candidates = config.dailyBonusConfig.smallRevealedRewards;
    candidates = {reward(1, 10), reward(2, 30)};
    begin();
    std::map<double, int> drawn;
    for (int i = 0; i < 2000; ++i)
        ++drawn[get<DailyBonusService>().CreateBoughtDailyBonusCardData()->Rewards[0]->rewards.at(
            RewardType::Diamonds)];
    EXPECT_EQ(drawn.size(), 2);
    EXPECT_NEAR(drawn[1] / 2000., 11 / 41., 0.04);
}

TEST_F(DailyBonusTest, unwrapsWhatIsHiddenBeforeItIsClaimed) {
    begin({Slot::SmallHidden, Slot::SmallHidden});
    DailyBonusRewardEntry& first = entry(0);
    first.tap();
    first.tap();
    EXPECT_EQ(card().IndecesOfHiddenRewards().size(), 2);
    first.tap();
    EXPECT_EQ(card().IndecesOfHiddenRewards(), std::vector{1});
    EXPECT_EQ(diamonds(), 0);
    first.tap();
    first.tap();
    EXPECT_EQ(diamonds(), 7);
    entry(1).tap();
    EXPECT_EQ(diamonds(), 7);
}

TEST_F(DailyBonusTest, sellsTomorrowsRewardForGood) {
    config.dailyBonusConfig.smallHiddenRewards[0].reward.rewards[RewardType::BuildingMaterial] = 3;
    begin();
    EXPECT_TRUE(claim());
    kingdom.Data().HardCurrencyStock = 1000;
    DailyBonusRewardEntry& next = entry(1);
    next.tap();
    auto* offer = popup<BuyDailyBonusRewardPopup>();
    ASSERT_TRUE(offer);
    EXPECT_EQ(offer->property("rewards").toList().size(), 2) << "the player knows what he buys";
    EXPECT_EQ(picturesOf(stage, "popup-dailybonus-buy"), "");
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[diamond] 7 [material] 3 [diamond] 100"));
    offer->unlock();
    run(1.5);
    EXPECT_TRUE(card().DailyBonusClaimable) << "the clock does not take it back";
    next.tap();
    EXPECT_EQ(diamonds(), 1007);
    run(0.1);
    EXPECT_FALSE(claim());
}

TEST_F(DailyBonusTest, sellsNoDiamondsForMoreDiamonds) {
    for (const auto& [price, isSold] : {std::pair(8, false), std::pair(7, false), std::pair(6, true)}) {
        const_cast<Config&>(configService.Config()).dailyBonusConfig.buyDailyBonusRewardDiamondCosts = price;
        if (!dailyBonus.Data().MonthlyDailyBonusCard.get()) begin();
        claim();
        entry(1).tap();
        EXPECT_EQ(popup<BuyDailyBonusRewardPopup>() != nullptr, isSold) << price;
    }
}

TEST_F(DailyBonusTest, sellsNothingThatTheNextDayHasBrought) {
    config.dailyBonusConfig.smallHiddenRewards[0].reward.rewards[RewardType::BuildingMaterial] = 3;
    begin();
    EXPECT_TRUE(claim());
    entry(1).tap();
    EXPECT_TRUE(popup<BuyDailyBonusRewardPopup>());
    frame(24 * 3600);
    run(1.5);
    EXPECT_FALSE(popup<BuyDailyBonusRewardPopup>());
}

TEST_F(DailyBonusTest, showsItselfOnTheMapOnceADay) {
    begin();
    const auto arrive = [&] {
        kingdom.Data().LoadedScenesData->CurrentTown = nullptr;
        messages.Broadcast(GeneralEvents::KingdomLoaded);
        auto* shown = popup<DailyBonusCard>();
        if (shown) shown->close();
        run(1.5);
        return shown != nullptr;
    };
    EXPECT_FALSE(popup<DailyBonusCard>()) << "in a town";
    EXPECT_TRUE(arrive());
    EXPECT_FALSE(arrive());
    frame(24 * 3600);
    EXPECT_TRUE(arrive());
    frame(24 * 3600);
    claim();
    EXPECT_FALSE(arrive());
}

TEST_F(DailyBonusTest, listsAllCardsThoseThatAreOverLast) {
    begin({Slot::SmallRevealed, Slot::SmallRevealed});
    get<DailyBonusService>().AddBoughtDailyBonusCardDatas(dailyBonus.Data(), 2);
    const DailyBonusData::Cards bought = dailyBonus.Data().BoughtDailyBonusCards();
    auto& list =
        add<DailyBonusCardMenuElementContainer>("Column { width: 560; DailyBonusCardMenuElementContainer {} }");
    const auto shown = [&] {
        run(0.2);
        std::vector<DailyBonusData::Card> cards;
        for (QQuickItem* element : qobject_cast<QQuickItem*>(list.object())->childItems())
            cards.push_back(findBelow<DailyBonusMenuCardElement>(element)->CardData());
        return cards;
    };
    const DailyBonusData::Card monthly = dailyBonus.Data().MonthlyDailyBonusCard;
    EXPECT_EQ(shown(), (std::vector{monthly, bought[0], bought[1]}));
    bought[0]->RewardsClaimedAmount = 2;
    EXPECT_EQ(shown(), (std::vector{monthly, bought[1], bought[0]}));
    EXPECT_EQ(picturesOf(stage, "dailybonus-cards"), "");
    get<DailyBonusService>().Remove(monthly, dailyBonus.Data());
    get<DailyBonusService>().Remove(bought[0], dailyBonus.Data());
    EXPECT_EQ(shown(), (std::vector{monthly, bought[1]}));
}

/// The card of the real game: some days claimed, one wrapped up, and on the next day.
TEST_F(DailyBonusTest, looksLikeAPresent) {
    useShippedContent();
    begin("GrasSettingTown1");
    const DailyBonusData::Card card = dailyBonus.Data().MonthlyDailyBonusCard;
    PopupViewModel& popup = get<PopupCreationService>().CreateDailyBonusCardPopup(card);
    get<PopupHandler>().RequestDisplayPopup(popup);
    for (int day = 0; day < 4; ++day) {
        run(0.5);
        for (const int hidden : std::vector(card->IndecesOfHiddenRewards()))
            if (hidden == day) card->RemoveIndecesOfHiddenRewards(hidden);
        if (day < 3) claim();
        frame(24 * 3600);
    }
    run(0.5);
    EXPECT_EQ(picturesOf(stage, "dailybonus"), "");
    claim();
    run(0.5);
    EXPECT_EQ(picturesOf(stage, "dailybonus-tomorrow"), "");
    EXPECT_THAT(figuresInSight(stage.root()),
                testing::HasSubstr("[diamond] " + std::to_string(int(diamonds())) + " [material]"));
}

}
}
