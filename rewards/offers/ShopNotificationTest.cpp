#include "rewards/offers/ShopNotification.h"
#include "app/testing/TestTownView.h"
#include "production/currencies/CurrencyExchangeService.h"

#include <gtest/gtest.h>

namespace Quillmere {

namespace {

struct ShopNotificationTest : testing::Test, TestTownView {
    ShopNotificationTest() {
        useShippedContent();
        open("GrasSettingTown1");
        town().SetCurrency(SoftCurrency::Money, 1e6);
        get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(farm(), 3);
        town().SetCurrency(SoftCurrency::Money, 0);
        town().SetCurrency(SoftCurrency::Worker, 0);
        select(farm().ProducerTypeID);
        offer = &add<ShopNotification>("ShopOffer {}");
    }

    bool isDisplayed() const { return offer->property("displayed").toBool(); }
    double money() { return town().GetCurrency(SoftCurrency::Money); }
    TownData& town() { return view.get<TownData>(); }
    ProducerData& farm() { return *town().GetProducerDatas().front(); }

    ShopNotification* offer = nullptr;
};

TEST_F(ShopNotificationTest, aPaidWarpMakesTheUpgradeAffordableAtOnce) {
    town().MoneyProductionPerSecond = 0.01;
    offer->HandleNotEnoughMoneyForOutputUpgrade(nullptr);
    EXPECT_GT(offer->property("costs").toDouble(), 1);
    offer->paid();
    EXPECT_GE(money(), farm().CurrentProducerCosts);
    EXPECT_FALSE(isDisplayed());
}

TEST_F(ShopNotificationTest, aTownThatEarnsNothingIsSoldNoWarp) {
    town().MoneyProductionPerSecond = 0;
    offer->HandleNotEnoughMoneyForOutputUpgrade(nullptr);
    EXPECT_TRUE(isDisplayed());
    EXPECT_EQ(offer->property("costs"), 0);
    offer->paid();
    EXPECT_EQ(money(), 0);
}

TEST_F(ShopNotificationTest, onlyTheMissingWorkersAreBought) {
    town().SetCurrency(SoftCurrency::Worker, 100);
    get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(farm(), 3);
    const int level = farm().WorkerLevel;
    town().SetCurrency(SoftCurrency::Worker, 1);
    offer->HandleNotEnoughWorkersForWorkerUpgrade(nullptr);
    const double missing = configService.ProducerWorkerCost(farm(), level) - 1;
    EXPECT_EQ(offer->property("costs"), missing * configService.CurrencyDiamondsToWorker());
    offer->paid();
    EXPECT_EQ(farm().WorkerLevel, level + 1);
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Worker), 0);
}

TEST_F(ShopNotificationTest, itGoesWhenTheMoneyHasComeOrItsTimeIsUp) {
    offer->HandleNotEnoughMoneyForOutputUpgrade(nullptr);
    get<SoftCurrencyService>().AddCurrency(town(), SoftCurrency::Money, farm().CurrentProducerCosts);
    frame(0.01);
    EXPECT_FALSE(isDisplayed());

    offer->toggle(nullptr);
    EXPECT_EQ(offer->property("promoted").value<PaymentPackage>(), PaymentPackage::DiamondStarter);
    run(7);
    EXPECT_TRUE(isDisplayed());
    run(1.5);
    EXPECT_FALSE(isDisplayed());

    kingdom.Data().UserData.StarterPackPurchased = true;
    offer->toggle(nullptr);
    EXPECT_EQ(offer->property("promoted").value<PaymentPackage>(), PaymentPackage::DiamondSmall);
}

}

}
