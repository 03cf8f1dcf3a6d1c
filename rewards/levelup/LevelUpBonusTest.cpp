/*
 * Runs the level-up bonus in an open town, from the rise of the level through the notification to
 * the popup and the payout. The tests raise the level, fetch the listed request, activate it as a
 * tap would, and compare the popup's properties and the town's currencies. Time has to be advanced
 * with run() for popups and animations to follow.
 */
#include "app/testing/TestTownView.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/StagePictures.h"
#include "rewards/levelup/LevelUpBonusNotifier.h"
#include "rewards/levelup/LevelUpBonusService.h"
#include "rewards/levelup/LevelUpPopupViewModel.h"
#include "ui/notifications/GameNotification.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct LevelUpBonusTest : testing::Test, TestTownView {
    LevelUpBonusTest() {
        open();
        // Both levels start equal, so no bonus is pending until a test raises the town above level
        // 3.
        town().Level = 3;
        town().LevelUpBonusData->LevelOfLastBonus = 3;
        add<LevelUpBonusNotifier>("LevelUpBonusNotifier {}");
        run(0.1);
    }
    NotificationsData::Request notification() {
        return get<NotificationsData>().Find(NotificationType::LevelUp, &town());
    }
    bool isPending() { return notification() != nullptr; }
    // Call this only while a bonus is pending, because the request is dereferenced without a
    // check.
    LevelUpPopupViewModel& openPopup() {
        notification()->Activate();
        run(0.5);
        return *findBelow<LevelUpPopupViewModel>(&stage.root());
    }
};

TEST_F(LevelUpBonusTest, isForAllLevelsSinceTheLastOne) {
    EXPECT_FALSE(isPending());
    town().Level = 5;
    EXPECT_TRUE(isPending());

    const auto& service = get<LevelUpBonusService>();
    // With the last bonus at 3 and the town at 5, levels 4 and 5 count, while level 3 has already
    // been paid.
    const auto sum = [&](auto amount) { return amount(4) + amount(5); };
    const double money = sum([&](int l) { return configService.TownLayoutMoneyGainedFromBonus(town(), l); });
    const double workers = sum([&](int l) { return configService.TownLayoutWorkersGainedFromBonus(town(), l); });
    EXPECT_EQ(service.CalculateMoneyBonus(town()), money);

    const double before = town().GetCurrency(SoftCurrency::Money), hands = town().GetCurrency(SoftCurrency::Worker);
    openPopup().take();
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Money), before + money);
    EXPECT_EQ(town().GetCurrency(SoftCurrency::Worker), hands + workers);
    EXPECT_FALSE(isPending());
    // Taking the bonus has moved the mark up to level 5, so no level is left to pay for.
    EXPECT_EQ(service.CalculateMoneyBonus(town()), 0);
}

TEST_F(LevelUpBonusTest, itsPanelSlidesInAgainAtAFurtherLevel) {
    town().Level = 4;
    auto& panel = create<GameNotification>(view, notification()->Look, &stage.root(), notification());
    const auto place = [&] { return panel.property("place").value<GameNotification::Place>(); };
    // By now the panel has slid out by itself, although the bonus is still pending.
    run(3);
    EXPECT_EQ(place(), GameNotification::Hidden);
    town().Level = 5;
    // No time is run after the level change, so the panel has to react to the change itself.
    EXPECT_EQ(place(), GameNotification::Shown);
}

TEST_F(LevelUpBonusTest, aFurtherLevelAddsToAnOpenOfferAndToItsPrice) {
    LayoutConfig& layout = const_cast<Config&>(configService.Config()).kingdom.regions[1].towns["Town1"].layout;
    // In the formulas x is the level, which keeps the sums easy to follow: level 4 alone gives 400
    // money for 4 diamonds, and levels 4 to 6 give 400 + 500 + 600 = 1500 for 15.
    layout.moneyGainedFromBonus = "100 * x";
    layout.diamondsRequiredForBonus = "x";
    town().Level = 4;
    const LevelUpPopupViewModel& popup = openPopup();
    EXPECT_EQ(popup.property("costs"), 4);
    EXPECT_EQ(popup.property("money"), "+400");
    town().Level = 6;
    EXPECT_EQ(popup.property("costs"), 4 + 5 + 6);
    EXPECT_EQ(popup.property("money"), "+1500");
}

TEST_F(LevelUpBonusTest, isOfferedInEveryWindow) {
    town().Level = 6;
    // The first close() only shows the warning, so the popup is still there for the picture and
    // the figures.
    openPopup().close();
    EXPECT_EQ(picturesOf(stage, "popup-levelup"), "");
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[money] +8000 [worker] +10 [diamond] 6"));
}

TEST_F(LevelUpBonusTest, aDoubleTapOpensOnePopup) {
    town().Level = 4;
    // This is the first tap; openPopup() adds the second one before any time has passed.
    notification()->Activate();
    openPopup().take();
    // Leaves time for the taken popup to disappear, so that one found afterwards would be a second
    // popup.
    run(1.5);
    EXPECT_FALSE(findBelow<LevelUpPopupViewModel>(&stage.root()));
}

TEST_F(LevelUpBonusTest, isLostOnlyAfterAWarning) {
    town().Level = 4;
    LevelUpPopupViewModel& popup = openPopup();
    get<BackActionService>().PerformBackAction();
    EXPECT_TRUE(isPending());
    EXPECT_TRUE(popup.property("warned").toBool());
    // The first back action only warned. The second one gives up the bonus, which also ends the
    // notification.
    get<BackActionService>().PerformBackAction();
    EXPECT_FALSE(isPending());
}

}
}
