#include "app/testing/TestTownView.h"
#include "engine/testing/StagePictures.h"
#include "rewards/offline/AddOfflineTimeRessources.h"
#include "rewards/offline/OfflineTimePopupViewModel.h"
#include "rewards/offline/OfflineTimeService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct OfflineEarningsTest : testing::Test, TestTownView {
    OfflineEarningsTest() {
        open();
        kingdom.Data().LoadedScenesData->CurrentTown = &town();
        add<AddOfflineTimeRessources>("AddOfflineTimeRessources {}");
        run(0.1);
        town().SetCurrency(SoftCurrency::Money, 0);
    }
    void earn(double money, double seconds) { get<OfflineTimeService>().AddOfflineTime(town(), money, 0, seconds); }
    double money() { return town().GetCurrency(SoftCurrency::Money); }
    OfflineTimePopupViewModel* popup() { return findBelow<OfflineTimePopupViewModel>(&stage.root()); }
};

TEST_F(OfflineEarningsTest, arePaidInSilenceAfterAShortAbsence) {
    earn(10, 60);
    run(2.9);
    EXPECT_EQ(money(), 0);
    run(0.2);
    EXPECT_EQ(money(), 10);
    EXPECT_FALSE(popup());
}

TEST_F(OfflineEarningsTest, areShownInEveryWindow) {
    earn(81234, 7265);
    EXPECT_EQ(picturesOf(stage, "popup-offline"), "");
}

TEST_F(OfflineEarningsTest, areCollectedOnceWhateverThePlayerPresses) {
    earn(10, 61);
    earn(26, 1);
    run(1);
    ASSERT_TRUE(popup());
    EXPECT_EQ(popup()->property("money"), "36");
    popup()->boost();
    EXPECT_EQ(popup()->property("money"), "72");
    popup()->close();
    popup()->close();
    EXPECT_EQ(money(), 72);
    run(2);
    EXPECT_FALSE(popup());
    EXPECT_EQ(money(), 72);
}

}
}
