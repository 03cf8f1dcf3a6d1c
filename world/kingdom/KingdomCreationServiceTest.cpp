#include "world/kingdom/KingdomCreationService.h"

#include "app/testing/TestWorld.h"
#include "engine/data/EnumNames.h"
#include "production/chains/ProductionChainData.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

/// All figures of the kingdom's economy that the player sees, with all digits.
std::vector<std::string> figuresOf(TestWorld& world) {
    std::vector<std::string> figures;
    const auto note = [&](const QString& place, std::initializer_list<double> values) {
        QStringList texts;
        for (double value : values)
            texts << QString::number(value, 'g', 17);
        figures.push_back((place + ": " + texts.join(' ')).toStdString());
    };
    const KingdomData& kingdom = world.kingdom.Data();
    note("kingdom", {kingdom.HardCurrencyStock, kingdom.TownBuildCurrencyAmount, double(kingdom.Level)});
    for (TownData* town : kingdom.GetTownDatas()) {
        note(town->LocationID, {double(town->Level), town->TradeBonusFromOtherTowns, town->MoneyProductionPerSecond,
                                town->GloryProductionPerSecond, town->GetCurrency(SoftCurrency::Money),
                                town->GetCurrency(SoftCurrency::Glory), town->GetCurrency(SoftCurrency::Worker)});
        for (ProducerData* producer : town->GetProducerDatas())
            note(town->LocationID + " " + enumName(producer->ProducerTypeID),
                 {double(producer->OutputLevel), double(producer->WorkerLevel), producer->TotalMoneyPerTick(),
                  producer->TotalGloryPerTick(), producer->TotalLabourPerSecond(), producer->LabourNeededPerTick,
                  producer->TotalProductOutput(), producer->TotalProductionEfficiency(), producer->CurrentProducerCosts,
                  producer->MoneySpent, producer->WorkersSpent});
        for (const auto& path : town->ProductionChain->GetAllPathData())
            note(town->LocationID + " " + enumName(path->Products.InputProduct), {path->TotalEfficiency()});
    }
    return figures;
}

TEST(KingdomCreationService, BringsBackEveryFigureOfAFullKingdom) {
    LocalData document;
    std::vector<std::string> before;
    {
        TestWorld world;
        world.useShippedContent();
        world.begin();
        world.buildAll(23, 37, 11);
        // All levels differ, so that a mix-up of two producers changes the figures.
        int level = 0;
        for (TownData* town : world.kingdom.Data().GetTownDatas())
            for (ProducerData* producer : town->GetProducerDatas())
                world.get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(*producer, ++level % 9);
        before = figuresOf(world);
        document = world.save();
    }
    EXPECT_GT(before.size(), 15u * 6);
    for (int start = 0; start < 2; ++start) {
        TestWorld world(document);
        world.useShippedContent();
        world.begin();
        EXPECT_THAT(figuresOf(world), testing::ContainerEq(before));
        document = world.save();
    }
}

TEST(KingdomCreationService, AddsWhatIsNewInTheWorld) {
    TestWorld before;
    before.begin();
    before.producer(ProducerType::Farm).AddMoneySpent(30);
    TestWorld world(before.save());
    world.addTown("Town3", {"Town1"});
    world.addProducer(ProducerType::Well, {}, ProductType::WaterBuckets);
    world.templates.towns.Templates["Town1"].LayoutTemplate.ProducerTypes.push_back(ProducerType::Well);
    world.begin();
    EXPECT_EQ(world.town("Town3").Level, -1);
    EXPECT_EQ(world.producer(ProducerType::Farm).OutputLevel, 1);
    EXPECT_EQ(world.producer(ProducerType::Well).OutputLevel, 0);
}

/// Records of buildings and towns that an update has removed, or that a newer game has saved.
TEST(KingdomCreationService, LeavesOutWhatIsNotListedAndKeepsItInTheSave) {
    const auto addUnlisted = [](TestWorld& world) {
        world.addTown("Town3", {"Town1"});
        world.templates.towns.Templates["Town1"].TradePartners.PartnerIDs << "Town3";
        world.addProducer(ProducerType::Well, {}, ProductType::WaterBuckets);
        world.templates.towns.Templates["Town1"].LayoutTemplate.ProducerTypes.push_back(ProducerType::Well);
    };
    LocalData document;
    {
        TestWorld world;
        addUnlisted(world);
        world.begin();
        world.buildAll(3, 5, 2);
        const auto unknownRegion = std::make_shared<RegionData>(RegionName(7));
        world.regions.Data().set(7, unknownRegion);
        document = world.save();
    }
    const QString regions = document.Data.at("RegionDatas");
    {
        TestWorld world(document);
        world.begin();
        EXPECT_EQ(world.kingdom.Data().GetTownDatas().size(), 2u);
        EXPECT_EQ(world.kingdom.Data().GetRegionDatas().size(), 1u);
        EXPECT_FALSE(world.town().GetProducerDataOfLocation(ProducerType::Well));
        EXPECT_EQ(world.producer(ProducerType::Farm).OutputLevel, 5);
        document = world.save();
    }
    EXPECT_EQ(document.Data.at("RegionDatas"), regions);
    TestWorld world(document);
    addUnlisted(world);
    world.begin();
    EXPECT_EQ(world.town("Town3").Level, 3);
    EXPECT_EQ(world.producer(ProducerType::Well).OutputLevel, 5);
}

}
}
