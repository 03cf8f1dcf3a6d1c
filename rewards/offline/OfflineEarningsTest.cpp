/*
 * Runs the paying component and its popup together in an open town. Earnings are put in through
 * the service, whose event sets off the component just as after a real absence. The tests then let
 * time pass, press the popup's buttons and compare the town's money with the displayed figures. An
 * absence of 60 seconds is still short here, one of 61 brings the popup.
 */
#include "app/testing/TestTownView.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/SilentFaults.h"
#include "engine/testing/StagePictures.h"
#include "production/currencies/CurrencyDisplay.h"
#include "rewards/bonuses/PremiumTimeService.h"
#include "rewards/offline/AddOfflineTimeRessources.h"
#include "rewards/offline/OfflineTimePopupViewModel.h"
#include "rewards/offline/OfflineTimeService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct OfflineEarningsTest : testing::Test, TestTownView {
    OfflineEarningsTest() {
        faults.expect("There is no region template"); // this kingdom describes only one region
        open();
        kingdom.Data().LoadedScenesData->CurrentTown = &town();
        add<AddOfflineTimeRessources>("AddOfflineTimeRessources {}");
        run(0.1);
        // From zero, the tests can compare the money with exact sums.
        town().SetCurrency(SoftCurrency::Money, 0);
    }
    // Also without the counters, as on the map, there is nothing to complain of.
    ~OfflineEarningsTest() override { EXPECT_EQ(faults.unexpected(), QStringList()); }

    void earn(double money, double seconds) { get<OfflineTimeService>().AddOfflineTime(town(), money, 0, seconds); }
    double money() { return town().GetCurrency(SoftCurrency::Money); }
    OfflineTimePopupViewModel* popup() { return findBelow<OfflineTimePopupViewModel>(&stage.root()); }

    SilentFaults faults;
};

TEST_F(OfflineEarningsTest, arePaidInSilenceAfterAShortAbsence) {
    earn(10, 60);
    // The payment waits 3 seconds: nothing after 2.9, all of it after 3.1.
    run(2.9);
    EXPECT_EQ(money(), 0);
    run(0.2);
    EXPECT_EQ(money(), 10);
    EXPECT_FALSE(popup());
}

TEST_F(OfflineEarningsTest, areShownInEveryWindow) {
    earn(81234, 7265);
    EXPECT_EQ(picturesOf(stage, "popup-offline"), "");
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[money] +81234"));
}

TEST_F(OfflineEarningsTest, areCollectedOnceWhateverThePlayerPresses) {
    earn(10, 60);
    // The first call has started a delayed payment. This one raises the total to 61 seconds and
    // brings the popup, at which that payment gives up when it wakes.
    earn(26, 1);
    run(4);
    ASSERT_TRUE(popup());
    EXPECT_EQ(popup()->property("money"), "36");
    EXPECT_EQ(money(), 0) << "the short absence is paid with the long one";
    EXPECT_GT(popup()->property("boostCosts").toDouble(), 0);
    // A running premium bonus makes the boost free, which the popup notices in its next frame.
    get<PremiumTimeService>().GrantBonus(60);
    run(0.1);
    EXPECT_EQ(popup()->property("boostCosts"), 0);
    popup()->boost();
    EXPECT_EQ(popup()->property("money"), "72");
    // The boost has paid 36 * 2 = 72. These 4 are doubled on closing, which makes 80, and the
    // second close() must add nothing.
    earn(4, 1);
    popup()->close();
    popup()->close();
    EXPECT_EQ(money(), 80) << "what comes after the boost is boosted too";
    run(2);
    EXPECT_FALSE(popup());
    EXPECT_EQ(money(), 80);
}

TEST_F(OfflineEarningsTest, showInTheCounterWhenTheyAreCollectedThoughTheBoostGaveThemBefore) {
    const auto& counter = add<CurrencyDisplay>("CurrencyDisplay { stock: CurrencyDisplay.Money }");
    const auto shown = [&] { return counter.property("amount").toString().toStdString(); };
    // Each round boosts 36 to 72, so the money is 72 and then 144. The second round leaves without
    // close(), so the counter has to be released when the popup is torn down.
    for (const auto& [leave, after] :
         {std::pair(&OfflineTimePopupViewModel::close, "72"), {&OfflineTimePopupViewModel::StartOutAnimation, "144"}}) {
        earn(36, 61);
        run(1);
        const std::string before = shown();
        popup()->boost();
        run(0.1);
        EXPECT_EQ(std::to_string(int(money())), after);
        EXPECT_EQ(shown(), before);
        (popup()->*leave)();
        run(2);
        EXPECT_EQ(shown(), after);
    }
}

}
}
