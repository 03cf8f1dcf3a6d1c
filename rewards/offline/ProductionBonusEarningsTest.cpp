/*
 * Compares the money that towns earn unattended with sums worked out by hand, for production and
 * manager's bonuses that end at different points of the span. The same table of spans is run
 * through a sleeping device, a restart from a saved game and a town that is not open while the
 * game runs. All worlds have the same simple farms, so that the expected money is a number of
 * seconds times one income. The last test checks the rates themselves at the moment when the bonus
 * ends.
 */
#include "app/testing/TestWorld.h"
#include "production/model/ProductionBonusService.h"
#include "rewards/offline/OfflineTimeService.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

constexpr double Hour = 3600;
/// The income of the farm in each town.
constexpr double MoneyPerSecond = 50;

/// A kingdom of two towns whose farms were paid for, so that they are there again after a restart.
struct FarmingWorld : TestWorld {
    // The clock is set before begin(), so that a kingdom restored from `document` starts at the
    // later time. The towns' configuration must be in place by then as well.
    explicit FarmingWorld(const LocalData& document = {}, double now = 0) : TestWorld(document) {
        clock.now = now;
        time.Tick();
        for (const char* id : {"Town1", "Town2"}) {
            townConfig(id).building.buildOnStart = true;
            ProducerConfig& farm = townConfig(id).producers[ProducerType::Farm];
            farm.moneyCost = "10";
            farm.moneyOutput = "100";
            farm.gloryOutput = "0"; // new levels would pay, too
            farm.labourProduced = "5";
            // At 5 labour per second the 10 needed take 2 seconds, and each round pays 100: that
            // is the 50 of MoneyPerSecond.
            farm.labourNeeded = "10";
        }
        begin();
    }
    void buildFarms() {
        for (const char* id : {"Town1", "Town2"}) {
            // Exactly the farm's cost of 10, so nothing is left over.
            town(id).SetCurrency(SoftCurrency::Money, 10);
            get<ProducerUpgradeService>().UpgradeOutputLevelOfProducer(farm(id));
        }
        frame(0);
    }
    ProducerData& farm(const char* id) { return *town(id).GetProducerDataOfLocation(ProducerType::Farm); }
    ProductionBonusService& bonus() { return get<ProductionBonusService>(); }
    void startBonus(double seconds) {
        bonus().BonusTime = float(seconds);
        // With 0 seconds no bonus is granted at all, which serves the rows without one.
        if (seconds > 0) bonus().GrantBonus();
    }
    void startManagersBonus(double seconds) {
        // Set for the same town whose earnings earned() reads.
        town().WorkerManagerData->BonusExiresAt = time.Now().addSeconds(seconds);
    }
    double earned() { return town().OfflineTimeEarnings->Money; }
};

struct Span {
    const char* name;
    double bonusLeft, managersBonusLeft, length;
    /// The expected earnings, expressed in seconds of income without a bonus. The production bonus doubles both speed
    /// and pay, the manager's only the speed.
    double worth;
};

// While the production bonus runs a second is worth 4, with the manager's alone 2, with both 8. In
// the last row the first hour gives 8, the next two 4 each, and the fourth 1, together 17 hours.
const Span spans[] = {
    {"no bonus", 0, 0, 2 * Hour, 2 * Hour},
    {"a bonus for all of it", 4 * Hour, 0, Hour, 4 * Hour},
    {"a bonus that ends with it", 2 * Hour, 0, 2 * Hour, 8 * Hour},
    {"a bonus that ends meanwhile", Hour, 0, 3 * Hour, (4 + 2) * Hour},
    {"a bonus that ends just before", 4 * Hour, 0, 4 * Hour + 600, 16 * Hour + 600},
    {"the manager's bonus for all of it", 0, 4 * Hour, Hour, 2 * Hour},
    {"the manager's bonus ends meanwhile", 0, Hour, 3 * Hour, (2 + 2) * Hour},
    {"both end meanwhile, the manager's last", Hour, 2 * Hour, 4 * Hour, (8 + 2 + 2) * Hour},
    {"both end meanwhile, the manager's first", 3 * Hour, Hour, 4 * Hour, (8 + 8 + 1) * Hour},
};

TEST(ProductionBonusEarningsTest, aClosedGameEarnsMoreForAsLongAsTheBonusRan) {
    for (const Span& span : spans)
        for (const bool restarted : {false, true}) {
            SCOPED_TRACE(testing::Message() << span.name << (restarted ? ", then a restart" : ", asleep"));
            FarmingWorld before;
            before.buildFarms();
            before.startBonus(span.bonusLeft);
            before.startManagersBonus(span.managersBonusLeft);
            const DateTime from = before.time.Now();
            std::optional<FarmingWorld> next;
            // The second world is built from the first one's save, with its clock ahead by the
            // span. Asleep, the same world goes on and just its clock jumps.
            if (restarted) next.emplace(before.save(), before.clock.now + span.length);
            FarmingWorld& after = restarted ? *next : before;
            // The payment is the first action after the sleep, so no other service has noticed the end of the bonus
            // before.
            if (!restarted) after.clock.now += span.length;
            // Takes over the new clock reading, which time.Now() then gives as the end of the
            // span.
            after.time.Tick();
            after.get<OfflineTimeService>().AddEarnings(after.town(), from, after.time.Now(), true);
            const double factor = after.configService.ProductionOfflineTimeProduction();
            EXPECT_NEAR(after.earned(), span.worth * MoneyPerSecond * factor, 1);

            // Both are read before the payment, which clears the record.
            const double money = after.town().GetCurrency(SoftCurrency::Money), earned = after.earned();
            after.get<OfflineTimeService>().GrantEarningsWithAdBonus(after.town());
            EXPECT_NEAR(after.town().GetCurrency(SoftCurrency::Money) - money, 2 * earned, 1);
        }
}

TEST(ProductionBonusEarningsTest, aTownThatIsNotOpenEarnsMoreForAsLongAsTheBonusRuns) {
    for (const Span& span : spans) {
        SCOPED_TRACE(span.name);
        FarmingWorld world;
        // Town2 is the open one, so the town that earned() reads gathers its income in the record.
        world.kingdom.Data().LoadedScenesData->CurrentTown = &world.town("Town2");
        world.buildFarms();
        world.startBonus(span.bonusLeft);
        world.startManagersBonus(span.managersBonusLeft);
        // An hour is 9 steps of 400 seconds, so bonuses end between two frames. The span of 4
        // hours and 600 seconds ends with steps of 400 and 200. The game runs, hence no offline
        // factor in the expected sum.
        for (double time = 0; time < span.length; time += 400)
            world.frame(std::min(400., span.length - time));
        EXPECT_NEAR(world.earned(), span.worth * MoneyPerSecond, 1);
    }
}

TEST(ProductionBonusEarningsTest, allTownsEarnAsBeforeWhenTheBonusEnds) {
    FarmingWorld world;
    world.buildFarms();
    world.startBonus(Hour);
    // The frames add up to 0, 3599 and 3600 seconds. One second before its end the bonus still
    // counts in full, and at the full hour it is over.
    for (const auto& [seconds, factor] : {std::pair(0., 2), std::pair(Hour - 1, 2), std::pair(1., 1)}) {
        world.frame(seconds);
        for (const char* id : {"Town1", "Town2"}) {
            EXPECT_EQ(world.farm(id).TotalMoneyPerTick(), 100 * factor);
            EXPECT_EQ(world.farm(id).TotalLabourPerSecond(), 5 * factor);
            // Pay and speed both double, so the income is 50 * 2 * 2 = 200 during the bonus and 50
            // after it.
            EXPECT_EQ(world.town(id).MoneyProductionPerSecond, MoneyPerSecond * factor * factor);
        }
    }
}

}
}
