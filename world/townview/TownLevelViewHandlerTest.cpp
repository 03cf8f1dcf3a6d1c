#include "world/townview/TownLevelViewHandler.h"
#include "app/testing/TestTownView.h"
#include "ui/flights/UIActionsRepository.h"
#include "ui/flights/UIParticleAnimation.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct TownLevelViewHandlerTest : testing::Test {
    TownLevelViewHandlerTest() {
        game.townConfig().layout.gloryToLevel = "100";
        game.open();
        auto& positions = game.get<ScreenPositionsRepository>();
        positions.AddPosition("Center", {10, 10});
        positions.AddPosition("TownMoneyAmountIcon", {100, 10});
    }
    void addGlory(double glory) {
        game.get<SoftCurrencyService>().AddCurrency(game.town(), SoftCurrency::Glory, glory);
    }

    TestTownView game;
};

TEST_F(TownLevelViewHandlerTest, theBarRunsFullAndBeginsAnewWithTheNextLevel) {
    auto& level = game.add<TownLevelViewHandler>("TownLevelViewHandler {}");
    const auto filled = [&] { return level.property("fillAmount").toDouble(); };
    game.frame(0.01);
    addGlory(60);
    game.run(0.15);
    EXPECT_GT(filled(), 0);
    EXPECT_LT(filled(), 0.6);
    game.run(0.2);
    EXPECT_NEAR(filled(), 0.6, 1e-6);

    addGlory(50);
    EXPECT_EQ(level.property("level"), 1);
    addGlory(15);
    double highest = 0;
    QObject::connect(&level, &TownLevelViewHandler::fillAmountChanged, [&] { highest = std::max(highest, filled()); });
    game.run(1);
    EXPECT_EQ(highest, 1);
    EXPECT_NEAR(filled(), 0.25, 1e-6);
}

TEST_F(TownLevelViewHandlerTest, paymentsInEveryFrameHoldNeitherTheBarNorItsFigure) {
    auto& level = game.add<TownLevelViewHandler>("TownLevelViewHandler {}");
    for (int payment = 1; payment <= 150; ++payment) {
        game.frame(0.05);
        addGlory(1);
        EXPECT_EQ(level.property("gloryMissing"), QString::number(100 - payment % 100));
    }
    EXPECT_EQ(game.town().Level, 1);
    EXPECT_NEAR(level.property("fillAmount").toDouble(), 0.5, 0.15);
    addGlory(49.5);
    EXPECT_EQ(level.property("gloryMissing"), "1");
}

TEST_F(TownLevelViewHandlerTest, whatALevelBringsFliesToItsDisplay) {
    game.add<UIParticlesAnimationViewModel>("UIParticlesAnimationViewModel {}");
    game.add<TownLevelViewHandler>("TownLevelViewHandler { moneyFlight: UIParticleAnimationTemplate {"
                                   "particle: 'money'; endPosition: ScreenPositionKey.TownMoneyAmountIcon } }");
    bool arrived = false;
    const struct : Listener {
    } display;
    game.frame(0.01);
    game.get<UIActionsRepository>().AddAction(UIActionKey::TownMoneyAmountIconAnimation,
                                              {display, [&] { arrived = true; }});
    addGlory(100);
    auto* flight = findBelow<UIParticleAnimation>(&game.stage.root());
    ASSERT_TRUE(flight);
    game.frame(0.01);
    EXPECT_EQ(flight->property("to").toPointF(), QPointF(100, 10));
    EXPECT_LE(flight->property("amount").toInt(), 10);
    flight->finish();
    EXPECT_TRUE(arrived);
    game.frame(0.01);
    EXPECT_FALSE(findBelow<UIParticleAnimation>(&game.stage.root()));
}

}
}
