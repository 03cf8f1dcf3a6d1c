#include "production/currencies/CurrencyExchangeService.h"
#include "production/currencies/HardCurrencyService.h"
#include "production/currencies/SoftCurrencyService.h"

#include "app/testing/TestWorld.h"
#include "core/messages/MessageKeys.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

const double infinity = std::numeric_limits<double>::infinity();
const double impossible[] = {-1, infinity, -infinity, std::nan("")};

TEST(SoftCurrencyService, CountsWhatIsEarnedAndSpent) {
    TestWorld world;
    world.begin();
    TownData& town = world.town();
    int messages = 0;
    const auto earned = world.messages.subscribe(TownEvents::CurrencyEarned, [&](TownData&) { ++messages; });
    const auto spent = world.messages.subscribe(TownEvents::CurrencySpent, [&](TownData&) { messages += 10; });
    const auto& currencies = world.get<SoftCurrencyService>();
    currencies.AddCurrency(town, SoftCurrency::Money, 10);
    EXPECT_TRUE(currencies.RequestCurrency(town, SoftCurrency::Money, 60));
    EXPECT_FALSE(currencies.RequestCurrency(town, SoftCurrency::Money, 0.01));
    EXPECT_TRUE(currencies.RequestCurrency(town, SoftCurrency::Money, 0));
    EXPECT_EQ(town.GetCurrency(SoftCurrency::Money), 0);
    EXPECT_EQ(town.TotalEarnedCurrencies[SoftCurrency::Money], 10);
    EXPECT_EQ(town.TotalSpentCurrencies[SoftCurrency::Money], 60);
    EXPECT_EQ(messages, 21);
}

TEST(SoftCurrencyService, PaysNobodyForSpending) {
    TestWorld world;
    world.begin();
    world.kingdom.Data().HardCurrencyStock = 5;
    for (double amount : impossible) {
        EXPECT_FALSE(world.get<SoftCurrencyService>().RequestCurrency(world.town(), SoftCurrency::Money, amount));
        EXPECT_FALSE(world.get<HardCurrencyService>().RequestHardCurrency(amount));
    }
    for (double amount : {infinity, std::nan("")}) {
        world.get<SoftCurrencyService>().AddCurrency(world.town(), SoftCurrency::Money, amount);
        world.get<HardCurrencyService>().AddHardCurrency(amount);
    }
    EXPECT_EQ(world.town().GetCurrency(SoftCurrency::Money), 50);
    EXPECT_TRUE(world.get<HardCurrencyService>().RequestHardCurrency(5));
    EXPECT_EQ(world.kingdom.Data().HardCurrencyStock, 0);
}

TEST(CurrencyExchangeService, PricesInWholeDiamonds) {
    TestWorld world;
    world.producerConfig(ProducerType::Farm).workerCost = "3 + x*1000000";
    world.begin();
    const auto& exchange = world.get<CurrencyExchangeService>();
    EXPECT_EQ(exchange.CalculateDiamondCostsForTimeWarpTime(0), 1);
    EXPECT_EQ(exchange.CalculateDiamondCostsForTimeWarpTime(1), 1);
    EXPECT_EQ(exchange.CalculateDiamondCostsForTimeWarpTime(3), 2);
    EXPECT_EQ(exchange.CalculateDiamondConstsForBuildingMaterial(1.01), 21);
    EXPECT_EQ(exchange.CalculateDiamondConstsForBuildingMaterial(1e9), 99999);

    TownData& town = world.town("Town2");
    EXPECT_EQ(exchange.CalculateDiamondCostsForTownBuildTime(town), 0);
    town.TownBuildData->TimeTownBuildingIsFinished = world.time.Now().addSeconds(1);
    EXPECT_EQ(exchange.CalculateDiamondCostsForTownBuildTime(town), 1);

    ProducerData& farm = world.producer(ProducerType::Farm);
    world.town().SetCurrency(SoftCurrency::Worker, 0.5);
    EXPECT_EQ(exchange.GetDiamondCostsForNextWorkerUpgrade(farm), 250);
    farm.WorkerLevel = 1;
    EXPECT_EQ(exchange.GetDiamondCostsForNextWorkerUpgrade(farm), 99999);
    world.town().SetCurrency(SoftCurrency::Worker, 2e6);
    EXPECT_EQ(exchange.GetDiamondCostsForNextWorkerUpgrade(farm), 0);
}

}
}
