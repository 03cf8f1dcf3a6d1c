#include "app/testing/TestBluePrints.h"
#include "app/testing/TestTownView.h"
#include "production/views/BuiltProducerDetailsViewHandler.h"
#include "production/views/ProducerBuildingSpaceDetailsViewHandler.h"
#include "ui/popups/TranslatedListPopupViewModel.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct ProducerPanelsTest : testing::Test {
    ProducerPanelsTest() {
        game.producerConfig(ProducerType::Farm).workerCost = "x + 2";
        game.services.without<FinishedBluePrints>().instance<FinishedBluePrints>(bluePrints);
        game.open();
        built = &game.add<BuiltProducerDetailsViewHandler>("BuiltProducerDetailsViewHandler {}");
        space = &game.add<ProducerBuildingSpaceDetailsViewHandler>("ProducerBuildingSpaceDetailsViewHandler {}");
        for (ProducerDetailsViewHandler* panel : std::initializer_list<ProducerDetailsViewHandler*>{built, space})
            QObject::connect(panel, &ProducerDetailsViewHandler::moneyMissing,
                             [this](const QString& amount) { missing << amount + " money"; });
        QObject::connect(built, &BuiltProducerDetailsViewHandler::workersMissing,
                         [this](const QString& amount) { missing << amount + " workers"; });
        QObject::connect(built, &BuiltProducerDetailsViewHandler::entered, [this] { ++entrances; });
        QObject::connect(built, &BuiltProducerDetailsViewHandler::outputLevelRaised, [this] { ++raises; });
        game.frame(0.01);
    }

    void setMoney(double money) { game.town().SetCurrency(SoftCurrency::Money, money); }
    void select(ProducerType type) {
        game.select(type);
        game.frame(0.01);
        game.frame(0.01);
    }
    std::string shown() const {
        const bool isBuilt = built->property("displayed").toBool(), isSpace = space->property("displayed").toBool();
        return isBuilt && isSpace ? "both" : isBuilt ? "built" : isSpace ? "space" : "none";
    }

    TestBluePrints bluePrints;
    TestTownView game;
    BuiltProducerDetailsViewHandler* built = nullptr;
    ProducerBuildingSpaceDetailsViewHandler* space = nullptr;
    QStringList missing;
    int entrances = 0;
    int raises = 0;
};

TEST_F(ProducerPanelsTest, aPlotGivesWayToThePanelOfWhatIsBuiltThere) {
    EXPECT_EQ(shown(), "none");
    setMoney(1e9);
    select(ProducerType::Farm);
    EXPECT_EQ(shown(), "space");
    space->build();
    EXPECT_EQ(shown(), "built");
    EXPECT_EQ(raises, 0);
    built->upgradeOutputLevel();
    EXPECT_EQ(built->property("outputLevel"), 2);
    EXPECT_EQ(raises, 1);
    built->close();
    EXPECT_EQ(shown(), "none");
}

TEST_F(ProducerPanelsTest, aPanelStaysAsItWasWhileItSlidesAway) {
    const auto valuesOf = [&](const QObject& panel) {
        game.run(0.2);
        QStringList values;
        for (const char* each : {"nameKey", "price", "affordable", "outputLevel", "workers"})
            values << panel.property(each).toString();
        return values;
    };
    select(ProducerType::Farm);
    setMoney(game.producer(ProducerType::Farm).CurrentProducerCosts);
    const QStringList offer = valuesOf(*space);
    EXPECT_EQ(offer[2], "true");
    space->build();
    EXPECT_EQ(shown(), "built");
    EXPECT_EQ(valuesOf(*space), offer);

    setMoney(1e9);
    built->upgradeWorkerLevel();
    const QStringList farm = valuesOf(*built);
    select(ProducerType::Mill);
    game.town().SetCurrency(SoftCurrency::Worker, 0);
    EXPECT_EQ(shown(), "space");
    EXPECT_EQ(valuesOf(*built), farm);
    built->upgradeOutputLevel();
    EXPECT_EQ(game.producer(ProducerType::Mill).OutputLevel, 0) << "it takes no orders either";
}

TEST_F(ProducerPanelsTest, whatIsBuiltByOthersShowsItsPanelOnlyWhileItIsSelected) {
    select(ProducerType::Farm);
    game.select("TownHall");
    game.producer(ProducerType::Farm).OutputLevel = 1;
    EXPECT_EQ(shown(), "none");

    select(ProducerType::Mill);
    game.producer(ProducerType::Mill).OutputLevel = 5;
    EXPECT_EQ(shown(), "built");
}

TEST_F(ProducerPanelsTest, anotherProducerOfTheKindMakesThePanelEnterAnew) {
    setMoney(1e9);
    for (ProducerType type : {ProducerType::Farm, ProducerType::Mill})
        game.get<ProducerUpgradeService>().UpgradeOutputLevelOfProducer(game.producer(type));
    select(ProducerType::Farm);
    EXPECT_EQ(entrances, 1);
    select(ProducerType::Mill);
    EXPECT_EQ(entrances, 2);
    EXPECT_EQ(shown(), "built");
    EXPECT_EQ(built->property("producerType"), int(ProducerType::Mill));

    game.producer(ProducerType::Farm).OutputLevel += 1;
    EXPECT_EQ(raises, 0) << "the farm is no longer shown";
}

TEST_F(ProducerPanelsTest, whoIsChangedBeforeItsPanelCameLeavesNoneBehind) {
    game.select(ProducerType::Farm);
    game.deselect();
    game.run(0.2);
    EXPECT_EQ(shown(), "none");
}

TEST_F(ProducerPanelsTest, aPurchaseThatIsTooDearSaysWhatIsMissing) {
    setMoney(0);
    select(ProducerType::Farm);
    EXPECT_FALSE(space->property("affordable").toBool());
    const QString price = space->property("price").toString();
    space->build();
    EXPECT_EQ(missing, QStringList(price + " money"));
    EXPECT_EQ(game.producer(ProducerType::Farm).OutputLevel, 0);

    setMoney(1e9);
    game.frame(0.01);
    EXPECT_TRUE(space->property("affordable").toBool());
    space->build();
    missing.clear();
    game.town().SetCurrency(SoftCurrency::Worker, 0);
    built->upgradeWorkerLevel();
    EXPECT_EQ(missing, QStringList("2 workers"));
    EXPECT_FALSE(built->property("workersAffordable").toBool());
    game.town().SetCurrency(SoftCurrency::Worker, 1000);
    EXPECT_TRUE(built->property("workersAffordable").toBool());
    built->upgradeWorkerLevel();
    EXPECT_EQ(game.producer(ProducerType::Farm).WorkerLevel, 1);
}

TEST_F(ProducerPanelsTest, whatAProducerNeedsMustBeBuiltBefore) {
    setMoney(1e9);
    select(ProducerType::Mill);
    space->build();
    EXPECT_EQ(game.producer(ProducerType::Mill).OutputLevel, 0);
    EXPECT_TRUE(findBelow<TranslatedListPopupViewModel>(&game.stage.root()));
}

TEST_F(ProducerPanelsTest, theStarNeedsBothTheThirdLookAndTheBlueprint) {
    game.templates.producers.Templates[ProducerType::Farm].BluePrintType = ProducerType::Farm;
    const int needed = game.configService.ProducerVisualUpgradeLevel(ProducerType::Farm).at(2);
    select(ProducerType::Farm);
    const auto starredAt = [&](int level) {
        game.producer(ProducerType::Farm).OutputLevel = level;
        return built->property("starred").toBool();
    };
    EXPECT_FALSE(starredAt(needed));
    bluePrints.finished = ProducerType::Farm;
    EXPECT_FALSE(starredAt(needed - 1));
    EXPECT_TRUE(starredAt(needed));
}

TEST_F(ProducerPanelsTest, ratesAreShownShort) {
    setMoney(1e9);
    select(ProducerType::Farm);
    space->build();
    ProducerData& farm = game.producer(ProducerType::Farm);
    farm.SetMoneyPerTick(999'500, 0);
    EXPECT_EQ(built->property("moneyPerTick").toString(), "999K");
    farm.SetProductionEfficiency(0.125f, 0);
    EXPECT_EQ(built->property("efficiency").toString(), "12%");
    EXPECT_TRUE(built->property("inefficient").toBool());
    EXPECT_EQ(built->property("supplyQuality"), 0);
    farm.SetProductionEfficiency(0.81f, 0);
    EXPECT_EQ(built->property("supplyQuality"), 1);
    EXPECT_FALSE(built->property("inefficient").toBool());
}

}
}
