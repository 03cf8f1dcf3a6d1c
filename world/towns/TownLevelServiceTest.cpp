#include "world/towns/TownLevelService.h"

#include "app/testing/TestWorld.h"
#include "core/messages/MessageKeys.h"
#include "production/currencies/SoftCurrencyService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct TownLevelServiceTest : testing::Test {
    TownLevelServiceTest() { setLevels(world); }

    static void setLevels(TestWorld& world, const char* gloryToLevel = "100 + 100*x") {
        LayoutConfig& layout = world.townConfig().layout;
        layout.gloryToLevel = gloryToLevel;
        layout.moneyGained = "10^x";
        layout.workersGained = "x";
        layout.diamondsGained = "3";
    }
    void addGlory(double glory) {
        world.get<SoftCurrencyService>().AddCurrency(world.town(), SoftCurrency::Glory, glory);
    }
    double stock(SoftCurrency currency) { return world.town().GetCurrency(currency); }

    TestWorld world;
};

TEST_F(TownLevelServiceTest, RisesByItsGlory) {
    world.townConfig().building.townHallUnlockLevel = 3;
    world.begin();
    TownData& town = world.town();
    int changes = 0;
    const auto subscription = world.messages.subscribe(TownEvents::TownLevelChanged, [&](TownData&) { ++changes; });
    addGlory(99);
    EXPECT_EQ(town.Level, 0);
    addGlory(1 + 200 + 300 + 399);
    EXPECT_EQ(town.Level, 3);
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(stock(SoftCurrency::Glory), 399);
    EXPECT_EQ(stock(SoftCurrency::Money), 50 + 10 + 100 + 1000);
    EXPECT_EQ(stock(SoftCurrency::Worker), 6);
    EXPECT_EQ(town.TotalSpentCurrencies[SoftCurrency::Glory], 600);
    EXPECT_EQ(world.kingdom.Data().HardCurrencyStock, 9);
    EXPECT_EQ(world.kingdom.Data().TownBuildCurrencyAmount, 3);
    EXPECT_EQ(world.kingdom.Data().Level, 3);
    EXPECT_TRUE(town.TownHallUnlocked);
}

TEST_F(TownLevelServiceTest, BossTownsGiveNoMaterial) {
    world.templates.towns.Templates["Town1"].BossTownType = BossTownType::GrasSettingBoss;
    world.begin();
    addGlory(100);
    EXPECT_EQ(world.town().Level, 1);
    EXPECT_EQ(world.kingdom.Data().TownBuildCurrencyAmount, 0);
}

TEST_F(TownLevelServiceTest, NothingRisesWithoutCost) {
    for (const char* cost : {"0", "-5", "0.9"}) {
        TestWorld world;
        setLevels(world, cost);
        world.begin();
        world.get<SoftCurrencyService>().AddCurrency(world.town(), SoftCurrency::Glory, 1000);
        EXPECT_EQ(world.town().Level, 0);
    }
}

TEST_F(TownLevelServiceTest, OwnsTheLevelsThatItsGloryPaysForToday) {
    const struct {
        const char* today;
        double spent;
        int storedLevel;
        int level;
        double gains;
        int diamonds;
    } cases[] = {
        {"100 + 100*x", 300, 2, 2, 0, 0},
        {"100 + 100*x", 299.6, 2, 2, 0, 0},
        {"50 + 50*x", 300, 2, 3, 1000, 0},
        {"200 + 200*x", 300, 2, 2, 100, 3},
        {"100 + 100*x", 300, 2'000'000'000, 2, 0, 0},
        {"100 + 100*x", 300, -2'000'000'000, 2, 0, 0},
    };
    for (const auto& [today, spent, storedLevel, level, gains, diamonds] : cases) {
        SCOPED_TRACE(today + std::string(" ") + std::to_string(spent));
        LocalData document;
        {
            TestWorld before;
            setLevels(before);
            before.begin();
            before.town().Level = storedLevel;
            before.town().TotalSpentCurrencies[SoftCurrency::Glory] = spent;
            before.town().SetCurrency(SoftCurrency::Money, 0);
            document = before.save();
        }
        for (int start = 0; start < 3; ++start) {
            TestWorld after(document);
            setLevels(after, today);
            after.begin();
            EXPECT_EQ(after.town().Level, level);
            EXPECT_EQ(after.town().GetCurrency(SoftCurrency::Money), gains) << "at start " << start;
            EXPECT_EQ(after.kingdom.Data().HardCurrencyStock, diamonds);
            document = after.save();
        }
    }
}

}
}
