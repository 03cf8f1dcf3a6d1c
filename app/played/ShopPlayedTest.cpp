#include "app/testing/PlayedGame.h"
#include "production/model/ProducerUpgradeService.h"
#include "production/model/ProductionBonusService.h"
#include "progression/vip/VIPService.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/offers/ShopNotification.h"
#include "rewards/retrain/RetrainWorkers.h"
#include "state/features/InventoryData.h"

namespace Quillmere {

namespace {

struct ShopPlayedTest : testing::Test, PlayedGame {
    double diamonds() { return kingdom().HardCurrencyStock; }
    int warps() { return base().get<InventoryService>().GetDataOf(InventoryItemType::TownTimeWarp).Amount; }
};

TEST_F(ShopPlayedTest, whatIsTakenWatchedAndRedeemedIsThereAtTheNextStart) {
    faults.expect("Starting Purchase for Package");
    faults.expect("Shop Payment");
    start();
    growTo(town(), 10);
    ProducerData& farm = *town().GetProducerDatas().front();
    town().SetCurrency(SoftCurrency::Money, 1e4);
    town().SetCurrency(SoftCurrency::Worker, 100);
    view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(farm, 3);
    view().get<ProducerUpgradeService>().MultipleWorkerUpgradesForProducer(farm, 2);
    view().get<ProducerUpgradeService>().UpgradeOutputLevelOfProducer(
        *town().GetProducerDataOfLocation(ProducerType::MillTutorial));
    kingdom().HardCurrencyStock = 0;
    const int warpsBefore = warps();

    // The popup that the player cannot pay stays open below the shop.
    base().get<RetrainWorkers>().Use(&town());
    press("diamond");
    press("Free");
    keepPicture("shop-purchase");
    press("Take it");
    ASSERT_TRUE(waitFor([&] { return base().get<VIPService>().Level() == 1; }));
    keepPicture("shop");
    press("bag");
    EXPECT_TRUE(reads("at the town hall")) << "the shop is open in a town, but sells nothing for this one";

    press("Coupon");
    ASSERT_TRUE(waitFor([&] { return game->window().activeFocusItem()->inherits("QQuickTextInput"); }));
    type("fern-hall-ow01");
    press("Redeem");
    ASSERT_TRUE(waitFor([&] { return diamonds() >= 600 + 250; }));
    keepPicture("shop-coupon");
    goBack();
    press("VIP level 1");
    watch(500);
    keepPicture("shop-ladder");
    goBack();
    goBack();
    EXPECT_TRUE(isGone("Coupon"));
    EXPECT_TRUE(offers("diamond"));
    goBack();

    // The tutorial has given premium time, with which no advert would be needed.
    kingdom().UserData.PremiumTime.Expires = DateTime();
    press("double");
    press("advert");
    press("All right");
    keepPicture("advert");
    ASSERT_TRUE(waitFor([&] { return base().get<ProductionBonusService>().IsBonusActive(); }));
    watch(500);
    keepPicture("production-bonus");
    const double stock = diamonds();

    game.reset();
    start();
    EXPECT_GE(diamonds(), stock);
    EXPECT_LT(diamonds(), stock + 250);
    EXPECT_EQ(base().get<VIPService>().Points(), 400);
    EXPECT_EQ(warps(), warpsBefore + 2);
    EXPECT_EQ(base().get<ProductionBonusService>().RemainingUses(), 2);
    EXPECT_TRUE(base().get<ProductionBonusService>().IsBonusActive());
    press("menu");
    press("Market stall");
    ASSERT_TRUE(waitFor([&] { return offers("Free"); }));
    keepPicture("shop-again");
    // The shelves are built anew while a tile turns around.
    for (const QSize size : {QSize(360, 640), QSize(640, 360), QSize(600, 450), game->window().size()}) {
        const QQuickItem* button = findInReach("Free");
        ASSERT_TRUE(button);
        tap(centreOf(*button) - QPointF(0, button->height() * 2), 10, 0);
        rest(60);
        game->window().resize(size);
        watch(500);
    }
    goBack();

    kingdom().HardCurrencyStock = 1000;
    ProducerData& worked = *town().GetProducerDatas().front();
    const int level = worked.WorkerLevel;
    town().SetCurrency(SoftCurrency::Worker, 0);
    tapBuilding(worked.ProducerTypeID);
    // On a slow machine the offer would be hidden before the pointer gets there.
    shown<ShopNotification>()->setProperty("displayTime", 60);
    press("Hire");
    keepPicture("shop-offer");
    press("Hire now");
    EXPECT_TRUE(waitFor([&] { return worked.WorkerLevel == level + 1; }));
    EXPECT_LT(diamonds(), 1000);
}

}

}
