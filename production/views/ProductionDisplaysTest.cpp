#include "app/testing/TestTownView.h"
#include "production/currencies/CurrencyDisplay.h"
#include "production/currencies/DiamondCostsButton.h"
#include "production/model/ProducerTapHandler.h"
#include "production/views/LabourBarViewModel.h"
#include "production/views/TapButtonViewModel.h"
#include "production/views/TickOutputViewModel.h"
#include "ui/views/NavigationService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct ProductionDisplaysTest : testing::Test {
    ProductionDisplaysTest() {
        game.producerConfig(ProducerType::Farm).workerCost = "x + 2";
        game.open();
        game.town().SetCurrency(SoftCurrency::Money, 1e9);
        game.get<ProducerUpgradeService>().UpgradeOutputLevelOfProducer(farm());
    }
    ProducerData& farm() { return game.producer(ProducerType::Farm); }

    TestTownView game;
};

TEST_F(ProductionDisplaysTest, stocksBlinkWhenTheyChangeAndWhenAGainArrives) {
    game.town().SetCurrency(SoftCurrency::Money, 1'234'567);
    auto& money = game.add<CurrencyDisplay>("CurrencyDisplay { stock: CurrencyDisplay.Money }");
    auto& diamonds = game.add<CurrencyDisplay>("CurrencyDisplay { stock: CurrencyDisplay.Diamonds }");
    int blinks = 0;
    QObject::connect(&money, &CurrencyDisplay::blink, [&] { ++blinks; });
    game.frame(0.01);
    EXPECT_EQ(money.property("amount"), "1.23M");
    EXPECT_EQ(blinks, 1);
    game.town().SetCurrency(SoftCurrency::Money, 99);
    game.town().SetCurrency(SoftCurrency::Worker, 5);
    EXPECT_EQ(money.property("amount"), "99");
    EXPECT_EQ(blinks, 2);
    game.get<UIActionsRepository>().GetAction(UIActionKey::TownMoneyAmountIconAnimation)();
    EXPECT_EQ(blinks, 3);
    game.kingdom.Data().HardCurrencyStock = 240;
    EXPECT_EQ(diamonds.property("amount"), "240");

    game.frames.destroy(money.object());
    game.frame(0.01);
    EXPECT_ANY_THROW(game.get<UIActionsRepository>().GetAction(UIActionKey::TownMoneyAmountIconAnimation));
}

TEST_F(ProductionDisplaysTest, diamondsBuyOnlyWhatTheyCover) {
    game.services.without<NavigationService>();
    auto& button = game.add<DiamondCostsButton>("DiamondCostsButton {}");
    game.frame(0.01);
    QStringList outcome;
    const auto bought = button.OnBuySucessful.subscribe([&] { outcome << "bought"; });
    const auto failed = button.OnBuyFailed.subscribe([&] { outcome << "failed"; });
    game.kingdom.Data().HardCurrencyStock = 23;
    button.SetCosts(12.9);
    EXPECT_EQ(button.Costs(), 12);
    button.buy();
    EXPECT_EQ(game.kingdom.Data().HardCurrencyStock, 11);
    EXPECT_FALSE(button.property("affordable").toBool());
    button.buy();
    button.SetBuyCondition([] { return false; });
    button.buy();
    button.SetBuyCondition({});
    button.DisplayOnlyButton = true;
    button.buy();
    EXPECT_EQ(outcome, QStringList({"bought", "failed"}));
    EXPECT_EQ(game.kingdom.Data().HardCurrencyStock, 11);
    button.SetCosts(0);
    EXPECT_FALSE(button.property("pressable").toBool());
}

TEST_F(ProductionDisplaysTest, theBarFollowsTheWorkOfTheSelectedProducer) {
    auto& bar = game.add<LabourBarViewModel>("LabourBarViewModel {}");
    const auto filled = [&] { return bar.property("fillAmount").toDouble(); };
    game.town().SetCurrency(SoftCurrency::Worker, 1000);
    game.get<ProducerUpgradeService>().UpgradeWorkerLevelOfProducer(farm());
    game.frame(0.01);
    farm().CurrentLabour = farm().LabourNeededPerTick * 0.25;
    game.select(ProducerType::Farm);
    EXPECT_NEAR(filled(), 0.25, 1e-6);
    for (int i = 0; i < 100; ++i) {
        game.frame(0.037);
        ASSERT_NEAR(filled(), farm().CurrentLabour / farm().LabourNeededPerTick, 0.01) << i;
    }

    game.get<ProducerUpgradeService>().UpgradeWorkerLevelOfProducer(farm());
    EXPECT_NEAR(bar.property("tapFactor").toDouble(), 1, 0.1) << "new workers are greeted";
    game.run(0.4);
    EXPECT_NEAR(bar.property("tapFactor").toDouble(), 0.5, 0.1);
    game.run(0.6);
    EXPECT_EQ(bar.property("tapFactor"), 0);
}

TEST_F(ProductionDisplaysTest, theGearsTurnAsLongAsTheProducerIsTapped) {
    auto& button = game.add<TapButtonViewModel>("TapButtonViewModel {}");
    game.select(ProducerType::Farm);
    game.run(0.5);
    button.press();
    game.view.get<ProducerTapHandler>().HandleProducerTapped(farm());
    game.run(0.1);
    EXPECT_EQ(game.kingdom.Data().TapButtonTapped, 1);
    EXPECT_GT(button.property("rotationSpeed").toDouble(), 0);
    game.select(ProducerType::Mill);
    game.run(0.3);
    EXPECT_EQ(button.property("rotationSpeed"), 0);
    EXPECT_EQ(button.property("smallGearsPosition"), 0);
}

TEST_F(ProductionDisplaysTest, aHintComesAndGoesWithTheTaps) {
    auto& hint = game.add<DisplayArrowTextAfterProducerTaps>(
        "DisplayArrowTextAfterProducerTaps { producerType: ProducerType.Farm; tapCount: 3; hideTapCount: 6 }");
    std::string seen;
    for (int i = 0; i < 8; ++i) {
        game.view.get<ProducerTapHandler>().HandleProducerTapped(game.producer(ProducerType::Mill));
        game.view.get<ProducerTapHandler>().HandleProducerTapped(farm());
        seen += hint.property("shown").toBool() ? '+' : '-';
    }
    EXPECT_EQ(seen, "--+++---");
}

TEST_F(ProductionDisplaysTest, ticksShowThemselvesEveryTwoSecondsWithAllSinceThen) {
    auto& output = game.add<TickOutputViewModel>("TickOutputViewModel { producer: 'Farm' }");
    QStringList shown;
    QObject::connect(&output, &TickOutputViewModel::play, [&] { shown << output.property("money").toString(); });
    farm().SetMoneyPerTick(10, 0);
    for (int i = 0; i < 16; ++i) {
        game.frame(0.5);
        farm().OnTickFinished();
    }
    EXPECT_EQ(shown, QStringList({"40", "40", "40", "40"}));
}

}
}
