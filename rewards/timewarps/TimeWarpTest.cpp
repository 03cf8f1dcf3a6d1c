/*
 * Plays time warps through the real popups in a test town, from the tap on an inventory item to
 * the payment, and checks the formula for waiting times on its own. The fixture opens a town with
 * a fixed income and 1000 diamonds; its helpers let the game run for a while and then look for a
 * popup on the stage. Most amounts follow from two durations, 14400 seconds for a town and 3600
 * for a region. Tests set the income again after letting time pass, since the game may have
 * recomputed it.
 */
#include "app/testing/TestTownView.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/StagePictures.h"
#include "production/currencies/DiamondCostsButton.h"
#include "progression/vip/VIPService.h"
#include "rewards/inventory/InventoryItem.h"
#include "rewards/inventory/InventoryService.h"
#include "rewards/timewarps/TimeWarpPopups.h"
#include "rewards/timewarps/TimeWarpService.h"
#include "state/features/InventoryData.h"
#include "state/features/ManagerUseData.h"
#include "ui/popups/AdvisorPopupViewModel.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct TimeWarpTest : testing::Test, TestTownView {
    TimeWarpTest() {
        useShippedContent();
        open("GrasSettingTown1");
        work(town(), 5);
        kingdom.Data().HardCurrencyStock = 1000;
    }
    TownData& town(const char* id = "GrasSettingTown1") { return TestWorld::town(id); }
    /// Sets the town's income until the game recomputes it.
    static void work(TownData& town, double moneyPerSecond) {
        town.MoneyProductionPerSecond = moneyPerSecond;
        town.GloryProductionPerSecond = 0;
    }
    // Creates the item's view from QML, so that use() takes the same path as a tap in the
    // inventory.
    InventoryItem& offer(const char* type) {
        return add<InventoryItem>(QByteArray("InventoryItem { type: InventoryItemType.") + type + " }");
    }
    // Lets the game run first, since popups come up only after some time. The result is null if no
    // such popup is there.
    template<class Popup>
    Popup* popup(double seconds = 0.5) {
        run(seconds);
        return findBelow<Popup>(&stage.root());
    }
    // Gives an empty string when no advisor is up, so a comparison fails instead of reading
    // through null.
    std::string advice() {
        const auto* advisor = popup<AdvisorPopupViewModel>();
        return advisor ? advisor->property("advice").toString().toStdString() : "";
    }
    int held(InventoryItemType type) { return get<InventoryService>().GetDataOf(type).Amount; }
    int uses(InventoryItemType type) { return get<InventoryService>().GetUseDataOf(type).Uses(); }
};

TEST_F(TimeWarpTest, paysWhatTheTownMakesByThenAndSpendsOneItem) {
    get<InventoryService>().Add(InventoryItemType::TownTimeWarp, 2);
    InventoryItem& item = offer("TownTimeWarp");
    item.use();
    // The second tap must not lead to a second popup, which is checked after the first warp is
    // over.
    item.use();
    auto* start = popup<TimeWarpPopup>();
    // An item is in stock, so the warp asks for no diamonds.
    EXPECT_EQ(start->diamondCosts(), 0);
    EXPECT_EQ(picturesOf(stage, "popup-timewarp"), "");
    // 5 money per second for 14400 seconds make 72000.
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[money] +72000"));
    const double before = town().GetCurrency(SoftCurrency::Money);
    start->submit();
    // Submitting twice must still use only one item and pay once.
    start->submit();
    // The animation is still running, so the gains can't be collected yet.
    EXPECT_FALSE(popup<AfterTimeWarpPopup>(0.1));
    {
        GameWindow window(frames, stage.root());
        window.resize(1280, 720);
        Picture(window, 0.6).save(PICTURES "/timewarp.png");
    }

    auto* after = popup<AfterTimeWarpPopup>(3);
    ASSERT_TRUE(after);
    EXPECT_EQ(picturesOf(stage, "popup-timewarp-after"), "");
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[money] +72000"));
    EXPECT_EQ(held(InventoryItemType::TownTimeWarp), 2) << "a game that ends now has lost nothing";
    // The income rises after the promise was shown, so the payment must follow the higher income.
    work(town(), 6);
    after->close();
    after->close();
    // 6 * 14400 = 86400, which is more than the 72000 shown. Closing twice pays this only once.
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Money) - before, 6 * 14400);
    EXPECT_EQ(held(InventoryItemType::TownTimeWarp), 1);
    EXPECT_EQ(uses(InventoryItemType::TownTimeWarp), 1);

    run(1.5);
    EXPECT_FALSE(popup<PopupViewModel>()) << "the second tap came while the first was answered";
    work(town(), 6);
    item.use();
    // The use above was the only one of this day; a day later the same open popup must offer one
    // again.
    EXPECT_EQ(popup<TimeWarpPopup>()->usesLeft(), 0);
    frame(24 * 3600);
    EXPECT_EQ(popup<TimeWarpPopup>()->usesLeft(), 1) << "on another day";
}

TEST_F(TimeWarpTest, namesTheVIPLevelAlsoWhenNoUseIsLeft) {
    auto& vip = get<VIPService>();
    vip.SetPoints(vip.GetPointsForLevel(2));
    get<InventoryService>().Add(InventoryItemType::TownTimeWarp, 1);
    // Uses up everything that VIP level 2 allows, so the popup opens with no use left.
    managerUses.Of(enumName(UsageType::TownTimeWarp))->SetUses(vip.GetUses(UsageType::TownTimeWarp));
    offer("TownTimeWarp").use();
    bool isNamed = false;
    forEachBelow(*popup<TimeWarpPopup>()->object(), [&](QObject& below) {
        // Looks for the text by its key rather than its wording, and reads the level from its
        // first parameter.
        if (below.property("key") == "popup.vipLevelUses")
            isNamed = below.property("parameters").toList().value(0) == 2;
    });
    EXPECT_TRUE(isNamed);
}

TEST_F(TimeWarpTest, costsDiamondsWithoutAnItem) {
    InventoryItem& item = offer("TownTimeWarp");
    item.use();
    auto* start = popup<TimeWarpPopup>();
    EXPECT_EQ(start->diamondCosts(), 100);
    // A popup that is closed without a purchase must cost nothing and leave the item free for
    // another try.
    start->close();
    run(1.5);
    work(town(), 5);
    item.use();
    findBelow<DiamondCostsButton>(popup<TimeWarpPopup>()->object())->buy();
    // Only the purchase is charged: 1000 - 100 = 900.
    EXPECT_EQ(kingdom.Data().HardCurrencyStock, 900);
    popup<AfterTimeWarpPopup>(4)->close();
    // The bought item was added on confirmation and spent on payment, so none is left, but the use
    // counts.
    EXPECT_EQ(held(InventoryItemType::TownTimeWarp), 0);
    EXPECT_EQ(uses(InventoryItemType::TownTimeWarp), 1);
}

TEST_F(TimeWarpTest, paysWhatItPromisedWhenTheProductionBonusRunsOutMeanwhile) {
    get<InventoryService>().Add(InventoryItemType::TownTimeWarp, 1);
    offer("TownTimeWarp").use();
    popup<TimeWarpPopup>()->submit();
    auto* after = popup<AfterTimeWarpPopup>(4);
    const double before = town().GetCurrency(SoftCurrency::Money);
    // The income drops to 1.25, which would earn 18000. The player still gets the promised 72000.
    work(town(), 5. / 4);
    after->close();
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Money) - before, 5 * 14400);
}

TEST_F(TimeWarpTest, letsAllTownsOfTheRegionWork) {
    // A region warp needs to know the current region, which is set here by hand.
    kingdom.Data().LoadedScenesData->CurrentRegion = town().DataParent;
    work(town("GrasSettingTown2"), 7);
    const double before = town("GrasSettingTown2").GetCurrency(SoftCurrency::Money);
    offer("RegionTimeWarp").use();
    auto* start = popup<TimeWarpPopup>();
    EXPECT_EQ(picturesOf(stage, "popup-timewarp-region"), "");
    // Both towns count: (5 + 7) * 3600 = 43200.
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[money] +43200"));
    findBelow<DiamondCostsButton>(start->object())->buy();
    auto* after = popup<AfterTimeWarpPopup>(4);
    work(town("GrasSettingTown2"), 7);
    after->close();
    // Looks at the second town alone, to show that each town gets its own share and not the sum.
    EXPECT_EQ(town("GrasSettingTown2").GetCurrency(SoftCurrency::Money) - before, 7 * 3600);
}

TEST_F(TimeWarpTest, isNotOfferedWhereNothingWouldHappen) {
    work(town(), 0);
    offer("TownTimeWarp").use();
    EXPECT_EQ(advice(), "NotEnoughProductionForTimeWarp");
    // The refusal must not leave the item marked as in use.
    EXPECT_FALSE(get<InventoryService>().IsItemCurrentlyUsed());
}

TEST(TimeWarpServiceTest, countsTheLevelsOnTheWay) {
    TestWorld world;
    // The layout is changed before the world begins, so the town starts with these level values.
    LayoutConfig& layout = world.townConfig().layout;
    layout.gloryToLevel = "30";
    layout.moneyGained = "200";
    world.begin();
    TownData& town = world.town();
    // With no glory in stock, the first level takes the full 30.
    town.SetCurrency(SoftCurrency::Glory, 0);
    const auto& service = world.get<TimeWarpService>();
    const struct {
        double money, perSecond, gloryPerSecond, seconds;
    } cases[] = {
        {0, 0, 0, 0},       {1000, 0, 0, std::numeric_limits<double>::infinity()},
        {1000, 10, 0, 100}, {1000, 10, 1, 60}, // 300, and twice the 200 that a level pays
        {1001, 10, 1, 61},
    };
    // With 1001 money, two levels leave 1 to earn. Rounded up to a whole second, this makes 61.
    for (const auto& [money, perSecond, gloryPerSecond, seconds] : cases) {
        town.MoneyProductionPerSecond = perSecond;
        town.GloryProductionPerSecond = gloryPerSecond;
        EXPECT_EQ(service.CalculateTime(town, money), seconds) << money << " at " << perSecond;
    }
}

}
}
