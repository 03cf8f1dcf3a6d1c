#include "app/testing/TestWorld.h"
#include "production/chains/ProductionChainData.h"
#include "production/model/ProducerService.h"
#include "production/model/ProducerTapHandler.h"

#include <gtest/gtest.h>

#include <atomic>
#include <random>

#if defined(__GLIBC__) && !defined(__SANITIZE_ADDRESS__)
#define COUNTS_ALLOCATIONS

namespace {
std::atomic<int> allocations = 0;
}

// Replaces malloc for the whole process, so that allocations of libraries are counted too.
extern "C" void* __libc_malloc(std::size_t size);
extern "C" void* malloc(std::size_t size) noexcept {
    ++allocations;
    return __libc_malloc(size);
}
#endif

namespace Quillmere {
namespace {

struct OpenTown {
    explicit OpenTown(TestWorld& world) : world(world) {
        view.instance(world.town());
        installOpenTown(view);
        world.frames.add(view);
    }
    ~OpenTown() { world.frames.remove(view); }

    TestWorld& world;
    Container view{&world.services};
};

#ifdef COUNTS_ALLOCATIONS
int allocationsOf(auto&& act) {
    const int before = allocations;
    act();
    return allocations - before;
}

TEST(EconomySafety, NothingIsAllocatedWhileNothingFinishes) {
    ASSERT_GT(allocationsOf([] { QString(50, 'x'); }), 0) << "nobody counts";
    TestWorld world;
    for (auto& [type, producer] : world.townConfig().producers)
        producer.workerCost = "1";
    world.begin();
    world.buildAll(3, 20, 5);
    OpenTown town(world);
    world.frame(0.01);
    const double labour = world.producer(ProducerType::Mill).CurrentLabour;
    EXPECT_EQ(allocationsOf([&] { world.frame(0.01); }), 0);
    EXPECT_GT(world.producer(ProducerType::Mill).CurrentLabour, labour);
}
#endif

/// With any result of the formulas the game must go on, and money must come from work alone.
TEST(EconomySafety, SurvivesEveryConfiguration) {
    const char* const formulas[] = {"0",    "1",     "-1",     "x",          "-x",        "x - 5",
                                    "10*x", "1e300", "-1e300", "1e-300 * x", "1e200 * x", "0.5"};
    std::mt19937 random(7);
    const auto any = [&] { return formulas[random() % std::size(formulas)]; };
    for (int kingdom = 0; kingdom < 60; ++kingdom) {
        SCOPED_TRACE(kingdom);
        TestWorld world;
        for (auto& [type, producer] : world.townConfig().producers)
            producer = {any(), any(), any(), any(), any(), any(), any(), any(), any(), any()};
        world.townConfig().layout.gloryToLevel = any();
        world.begin();
        OpenTown open(world);
        TownData& town = world.town();
        town.SetCurrency(SoftCurrency::Worker, 1000);
        for (int frame = 0; frame < 50; ++frame) {
            for (ProducerData* producer : town.GetProducerDatas()) {
                open.view.get<ProducerTapHandler>().HandleProducerTapped(*producer);
                const double money = town.GetCurrency(SoftCurrency::Money);
                world.get<ProducerUpgradeService>().UpgradeOutputLevelOfProducer(*producer);
                world.get<ProducerUpgradeService>().UpgradeWorkerLevelOfProducer(*producer);
                EXPECT_LE(town.GetCurrency(SoftCurrency::Money), money);
            }
            world.frame(0.5);
            for (const auto& [currency, amount] : town.Currencies)
                ASSERT_TRUE(amount >= 0 && std::isfinite(amount)) << enumName(currency).toStdString() << " " << amount;
            for (const auto& path : town.ProductionChain->GetAllPathData())
                ASSERT_TRUE(path->TotalEfficiency() >= 0 && path->TotalEfficiency() < 1.001f);
        }
    }
}

}
}
