#include "app/testing/TestWorld.h"

#include <cmath>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

enum class Buys { Levels, Workers };

/// The player's purchases in the hour, and their times.
constexpr struct Purchase {
    int second;
    ProducerType producer;
    Buys what;
    int count;
} script[] = {
    {0, ProducerType::Farm, Buys::Levels, 1},      {0, ProducerType::Farm, Buys::Workers, 1},
    {100, ProducerType::Mill, Buys::Levels, 1},    {130, ProducerType::Mill, Buys::Workers, 2},
    {333, ProducerType::Farm, Buys::Levels, 3},    {700, ProducerType::Bakery, Buys::Levels, 3},
    {701, ProducerType::Bakery, Buys::Workers, 1}, {1200, ProducerType::Mill, Buys::Levels, 6},
    {1500, ProducerType::Farm, Buys::Workers, 3},  {2222, ProducerType::Bakery, Buys::Levels, 5},
    {2950, ProducerType::Mill, Buys::Workers, 2},  {3600, ProducerType::Farm, Buys::Levels, 0},
};

struct Result {
    double money = 1000, glory = 0, workers = 20;
    int townLevel = 0;
    double diamonds = 0, material = 0;
    std::vector<int> levels;

    std::vector<double> figures() const { return {money, glory, workers, double(townLevel), diamonds, material}; }
};

/// The hour worked out from the formulas, without frames: between two purchases nothing changes its pace.
class Calculation {
public:
    Result run() {
        int now = 0;
        for (const Purchase& purchase : script) {
            work(purchase.second - now);
            now = purchase.second;
            buy(purchase);
        }
        for (const Producer& producer : producers)
            town.levels.insert(town.levels.end(), {producer.level, producer.workers});
        return town;
    }

private:
    struct Producer {
        int level = 0, workers = 0;
        double staff = 0, labour = 0;
    };

    void buy(const Purchase& purchase) {
        Producer& producer = producers[int(purchase.producer) - int(ProducerType::Farm)];
        for (int i = 0; i < purchase.count; ++i) {
            if (purchase.what == Buys::Levels) {
                town.money -= producer.level * producer.level * 2 + 30;
                ++producer.level;
            } else {
                const int price = producer.workers + 1;
                town.workers -= price;
                producer.staff += price;
                ++producer.workers;
            }
        }
    }

    void work(double seconds) {
        double supply = 1; // the farm needs nothing
        for (std::size_t i = 0; i < producers.size(); ++i) {
            Producer& producer = producers[i];
            const double x = producer.level;
            const double needed = x * 10 + 200;
            producer.labour += producer.workers * 10 * seconds;
            const double ticks = std::floor(producer.labour / needed);
            producer.labour -= ticks * needed;
            if (producer.level > 0) {
                town.money += ticks * (x * x * 0.5 + 10) * supply;
                town.glory += ticks * (x * x * 0.25 + 5) * supply;
            }
            const double delivered = producer.level > 0 && producer.workers > 0 ? x * supply + producer.staff : 0;
            const double requested = i + 1 < producers.size() ? producers[i + 1].level : 0;
            supply = requested > 0 ? std::min(1., delivered / requested) : 0;
        }
        rise();
    }

    void rise() {
        for (double price; town.glory >= (price = town.townLevel * town.townLevel * 10 + 100);) {
            town.glory -= price;
            const int level = ++town.townLevel;
            town.money += level * level * 100 + 100;
            town.workers += level * 0.5 + 1;
            town.diamonds += 3;
            town.material += 1;
        }
    }

    Result town;
    std::array<Producer, 3> producers; ///< farm, mill and bakery: each supplies the next
};

/// The hour in the game, frame by frame.
Result play(int framesPerSecond) {
    TestWorld world;
    world.townConfig().building.startMoney = float(Result().money);
    world.townConfig().building.startWorker = int(Result().workers);
    for (auto& [type, producer] : world.townConfig().producers)
        producer.workerCost = "x+1";
    world.begin();
    Container view(&world.services);
    view.instance(world.town());
    installOpenTown(view);
    world.frames.add(view);

    const auto& upgrades = world.get<ProducerUpgradeService>();
    int frame = 0;
    for (const Purchase& purchase : script) {
        for (; frame < purchase.second * framesPerSecond; ++frame)
            world.frame(1. / framesPerSecond);
        ProducerData& producer = world.producer(purchase.producer);
        if (purchase.count == 0) continue;
        EXPECT_TRUE(purchase.what == Buys::Levels
                        ? upgrades.MultipleOutputUpgradesForProducer(producer, purchase.count)
                        : upgrades.MultipleWorkerUpgradesForProducer(producer, purchase.count))
            << purchase.second;
    }
    world.frames.remove(view);

    const TownData& town = world.town();
    Result result{town.GetCurrency(SoftCurrency::Money),
                  town.GetCurrency(SoftCurrency::Glory),
                  town.GetCurrency(SoftCurrency::Worker),
                  town.Level,
                  world.kingdom.Data().HardCurrencyStock,
                  world.kingdom.Data().TownBuildCurrencyAmount,
                  {}};
    for (const ProducerType type : {ProducerType::Farm, ProducerType::Mill, ProducerType::Bakery})
        result.levels.insert(result.levels.end(), {world.producer(type).OutputLevel, world.producer(type).WorkerLevel});
    return result;
}

TEST(ScriptedHourTest, endsAsTheFormulasSayAtEveryFrameRate) {
    const Result expected = Calculation().run();
    EXPECT_GT(expected.townLevel, 5);
    for (const int framesPerSecond : {30, 60, 144}) {
        const Result played = play(framesPerSecond);
        EXPECT_THAT(played.figures(), testing::Pointwise(testing::DoubleNear(1e-3), expected.figures()))
            << framesPerSecond << " frames a second";
        EXPECT_EQ(played.levels, expected.levels);
    }
}

}
}
