/*
 * Plays through the shop's small offer on a test stage with the shipped content. The fixture
 * leaves a town with a known farm but without money or workers, so that a purchase can be refused.
 * The tests then show an offer, press pay on the PurchaseShortage below it or read the
 * PromotedPackage, and compare the town's currencies and levels with what was sold. Stage time
 * advances by hand through frame() and run(), so the effects that need a frame are seen after one.
 */
#include "rewards/offers/ShopNotification.h"
#include "app/testing/TestTownView.h"
#include "production/currencies/CurrencyExchangeService.h"
#include "rewards/offers/PromotedPackage.h"
#include "rewards/offers/PurchaseShortage.h"
#include "ui/buttons/AnimatedButton.h"
#include "ui/buttons/BlockableButton.h"

#include <gtest/gtest.h>

namespace Quillmere {

namespace {

// The money of 1e6 pays for three output levels and is then taken away together with the workers.
// The farm thus has a real price for its next level, and nothing to pay it with.
struct ShopNotificationTest : testing::Test, TestTownView {
    ShopNotificationTest() {
        useShippedContent();
        openGate(UnlockConditionType::PromotionNotification);
        open("GrasSettingTown1");
        town().SetCurrency(SoftCurrency::Money, 1e6);
        get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(farm(), 3);
        town().SetCurrency(SoftCurrency::Money, 0);
        town().SetCurrency(SoftCurrency::Worker, 0);
        select(farm().ProducerTypeID);
        offer = &add<ShopNotification>("ShopOffer {}");
        frame(0.01);
    }

    bool isDisplayed() const { return offer->property("displayed").toBool(); }
    // The frame comes first, for the stage to follow the latest call before the search. The result
    // is dereferenced unchecked, so an offer for a shortage must be showing.
    PurchaseShortage& shortage() {
        frame(0.01);
        return *findBelow<PurchaseShortage>(&stage.root());
    }
    PaymentPackage promoted() {
        frame(0.01);
        return findBelow<PromotedPackage>(&stage.root())->property("paymentPackage").value<PaymentPackage>();
    }
    double money() { return town().GetCurrency(SoftCurrency::Money); }
    TownData& town() { return view.get<TownData>(); }
    ProducerData& farm() { return *town().GetProducerDatas().front(); }

    ShopNotification* offer = nullptr;
};

// At 0.01 money per second a lack of 1 already takes 100 seconds to earn, which makes the price
// exceed one diamond. The warp brings the money but leaves the upgrade to the player, and the next
// frame hides the offer.
TEST_F(ShopNotificationTest, aPaidWarpMakesTheUpgradeAffordableAtOnce) {
    town().MoneyProductionPerSecond = 0.01;
    offer->HandleNotEnoughMoneyForOutputUpgrade(nullptr);
    EXPECT_GT(shortage().property("costs").toDouble(), 1);
    shortage().paid();
    EXPECT_GE(money(), farm().CurrentProducerCosts);
    frame(0.01);
    EXPECT_FALSE(isDisplayed());
}

TEST_F(ShopNotificationTest, boughtTimeIsNeverDearerThanTheTimeLeapsThatSkipIt) {
    const double leap = configService.PowerUpTimeWarpTownDuration();
    const double price = configService.Config().powerUps.itemCost.costs.at(InventoryItemType::TownTimeWarp);
    // Started leaps count in full: 0.2 of a leap may cost up to one item, 2 leaps up to two.
    for (const double leaps : {0.01, 0.2, 0.5, 1., 2., 10.})
        EXPECT_LE(get<CurrencyExchangeService>().CalculateDiamondCostsForTimeWarpTime(leaps * leap),
                  std::ceil(leaps) * price)
            << leaps;
}

// Without income no length of time yields the missing money. The offer still appears, but at a
// price of 0, and paying it changes nothing.
TEST_F(ShopNotificationTest, aTownThatEarnsNothingIsSoldNoWarp) {
    town().MoneyProductionPerSecond = 0;
    offer->HandleNotEnoughMoneyForOutputUpgrade(nullptr);
    EXPECT_TRUE(isDisplayed());
    EXPECT_EQ(shortage().property("costs"), 0);
    shortage().paid();
    EXPECT_EQ(money(), 0);
}

TEST_F(ShopNotificationTest, onlyTheMissingWorkersAreBought) {
    town().SetCurrency(SoftCurrency::Worker, 100);
    get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(farm(), 3);
    const int level = farm().WorkerLevel;
    town().SetCurrency(SoftCurrency::Worker, 1);
    offer->HandleNotEnoughWorkersForWorkerUpgrade(nullptr);
    // If the level costs 5 workers and 1 is there, 4 are charged. Paying also buys the level,
    // which uses up all 5 and leaves 0.
    const double missing = configService.ProducerWorkerCost(farm(), level) - 1;
    EXPECT_EQ(shortage().property("costs"), missing * configService.CurrencyDiamondsToWorker());
    shortage().paid();
    EXPECT_EQ(farm().WorkerLevel, level + 1);
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Worker), 0);
}

TEST_F(ShopNotificationTest, itGoesWhenTheMoneyHasComeOrItsTimeIsUp) {
    offer->HandleNotEnoughMoneyForOutputUpgrade(nullptr);
    get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Money, farm().CurrentProducerCosts);
    frame(0.01);
    EXPECT_FALSE(isDisplayed());

    offer->toggle(nullptr);
    EXPECT_EQ(promoted(), PaymentPackage::DiamondStarter);
    // With the frame in promoted(), 7.01 seconds have passed here and 8.51 after the next run, one
    // on each side of the default display time of 8.
    run(7);
    EXPECT_TRUE(isDisplayed());
    run(1.5);
    EXPECT_FALSE(isDisplayed());

    kingdom.Data().UserData.StarterPackPurchased = true;
    offer->toggle(nullptr);
    EXPECT_EQ(promoted(), PaymentPackage::DiamondSmall);
}

TEST_F(ShopNotificationTest, aDoubleTapOnItsButtonCountsOnce) {
    // Replaces the fixture's offer by one with its own button, so isDisplayed() now reads this
    // one.
    offer = &add<ShopNotification>("ShopOffer { id: offer; PromotionButton { notification: offer.notification } }");
    QObject* button = findBelow<GlobalBlockableButton>(offer->object())->object();
    for (const bool opens : {true, false}) {
        // Were both taps counted, the second toggle would undo the first. The pair must open the
        // offer in the first round and close it in the second.
        for (int tap = 0; tap < 2; ++tap) {
            findOn<AnimatedButton>(button)->click();
            run(0.2);
        }
        EXPECT_EQ(isDisplayed(), opens);
        // Leaves 0.5 seconds between the last tap and the next pair, enough for the button to
        // accept a press again.
        run(0.3);
    }
}

}

}
