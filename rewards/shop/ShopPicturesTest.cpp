/*
 * Takes pictures of the shop's tabs, popups and offers and fails on layout faults, unreadable
 * texts or missing figures. The fixture opens a town with the shop unlocked; each test then brings
 * one view on stage, passes it to keep, and reads the figures in sight.
 */
#include "app/testing/TestTownView.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/StagePictures.h"
#include "engine/testing/UnreadableTexts.h"
#include "rewards/adverts/Ads.h"
#include "rewards/adverts/TrialAdNetwork.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/dailybonus/DailyBonusService.h"
#include "rewards/offers/ShopNotification.h"
#include "rewards/offline/OfflineTimeService.h"
#include "rewards/shop/VIPAccount.h"
#include "ui/views/NavigationService.h"
#include "ui/views/ViewService.h"
#include "ui/views/ViewStack.h"

#include <gmock/gmock.h>

namespace Quillmere {

namespace {

using testing::HasSubstr;

/// The pictures are in German, whose texts are longer.
struct ShopPicturesTest : testing::Test {
    // The content must be in use before the town opens. The 520 points reappear in the VIP ladder
    // as "520 / 1000".
    ShopPicturesTest() {
        game.useShippedContent();
        game.openGate(UnlockConditionType::ShopCondition);
        game.open("GrasSettingTown1");
        game.get<VIPAccount>().SetPoints(520);
        game.run(0.2);
    }

    // Joins the faults of the pictures and the unreadable texts, so an empty result means that
    // neither check found one. The short run first lets the view settle.
    std::string keep(const QString& name) {
        game.run(0.2);
        const std::string faults = picturesOf(game.stage, name);
        return faults + unreadableTexts(game.stage.root());
    }

    TestTownView game{QLocale::German};
};

TEST_F(ShopPicturesTest, everyTabFitsEveryWindow) {
    game.get<PremiumTimeService>().GrantBonus(80'000);
    game.get<DailyBonusService>().AddBoughtDailyBonusCardDatas(game.dailyBonus.Data(), 1);
    game.add<QObject>("anchors.fill: parent; ViewStack { type: ViewStackType.ScreenStack } ViewPresenter {}");
    game.get<NavigationService>().OpenShop();
    // Each tab is paired with figures that it must show, because an empty tab would have no layout
    // faults and pass unnoticed.
    for (const auto& [tab, figures] : {std::pair(ViewKind::ShopDiamandsTab, "[refresh] +10% [diamond] 1760 [warp] 1"),
                                       {ViewKind::ShopInventoryTab, "[hat] [diamond] 100"},
                                       {ViewKind::ShopPremiumTab, "[crown] 7"},
                                       {ViewKind::ShopDailyBonusTab, "[cards-three] [refresh] [gift] 3"}}) {
        game.get<ViewService>().GetStack(ViewStackType::ShopTabStack).This(tab);
        EXPECT_EQ(keep(enumName(tab)), "");
        EXPECT_THAT(figuresInSight(game.stage.root()), HasSubstr(figures));
    }
}

TEST_F(ShopPicturesTest, popupsFitEveryWindow) {
    TownData& town = game.town("GrasSettingTown1");
    // The 1200 and the 30 come back in the offline popup as "[money] +1200 [glory] +30".
    game.get<OfflineTimeService>().AddOfflineTime(town, 1200, 30, 3600);
    auto& popups = game.get<PopupCreationService>();
    const std::tuple<const char*, PopupViewModel&, const char*> shown[] = {
        {"vip-ladder", popups.CreateVIPLevelsPopup(), "520 / 1000"},
        {"production-bonus", popups.CreateVideoAdBonusPopup(), "[crown] 4"},
        {"offline-advert", popups.CreateOfflineTimePopup(town), "[money] +1200 [glory] +30"},
    };
    for (const auto& [name, popup, figures] : shown) {
        popup.StartInAnimation();
        EXPECT_EQ(keep(name), "");
        EXPECT_THAT(figuresInSight(game.stage.root()), HasSubstr(figures)) << name;
        // Ends this popup before the next one starts, so that neither the pictures nor the figures
        // of two popups mix.
        popup.Destruct();
    }
    game.get<Ads>().Show(AdNetwork::RewardedVideo);
    game.run(0.2);
    // The inactive advert does not end by itself, however long the pictures take.
    findBelow<TrialAdvert>(&game.stage.root())->setActive(false);
    EXPECT_EQ(keep("trial-advert"), "");
}

TEST_F(ShopPicturesTest, offersFitEveryWindow) {
    game.select(game.town("GrasSettingTown1").GetProducerDatas().front()->ProducerTypeID);
    // With no money and 0.01 per second, even a price of 100 would take 10'000 seconds to earn, so
    // the town is clearly short of money.
    game.town("GrasSettingTown1").SetCurrency(SoftCurrency::Money, 0);
    game.town("GrasSettingTown1").MoneyProductionPerSecond = 0.01;
    auto& offer = game.add<ShopNotification>("anchors.fill: parent; ShopOffer { anchors.fill: parent }");
    // The offer must still be up after keep has taken its pictures, when the figures are read.
    offer.setProperty("displayTime", 1000);
    offer.HandleNotEnoughMoneyForBuildingProducer(nullptr);
    EXPECT_EQ(keep("offer-warp"), "");
    EXPECT_THAT(figuresInSight(game.stage.root()), HasSubstr("[diamond] 35"));
    offer.hide();
    // The same notification is used again, so the first offer has to be hidden before the second
    // is shown.
    offer.toggle(nullptr);
    EXPECT_EQ(keep("offer-package"), "");
    EXPECT_THAT(figuresInSight(game.stage.root()), HasSubstr("600"));
}

}

}
