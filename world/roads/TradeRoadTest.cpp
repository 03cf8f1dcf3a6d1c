#include "app/testing/TestMapView.h"
#include "engine/testing/CapturedLog.h"
#include "production/chains/TradeNetworkData.h"
#include "world/roads/TradeRoadViewModel.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// The road from the first town, which is built, to the second.
struct TradeRoadTest : testing::Test, TestMapView {
    TradeRoadTest() {
        townConfig("Town2").building.buildCost = 1;
        townConfig("Town2").building.buildTime = 100;
        openMap();
    }

    void lay(const char* end = "Town2", const char* start = "Town1") {
        // 40 m long: 16 dots with the usual gaps
        const QString look = "TradeRoadViewModel { carts: Procession {}\n startID: '%2'; endID: '%1'; "
                             "points: [0, 0, 0, 20, 0, 40]; onStatusChecked: StartBuildVisualisationRoutine() }";
        road = &add<TradeRoadViewModel>(look.arg(end, start).toUtf8());
        run(0.1);
    }
    int lengthOf(const char* line) { return int(road->property(line).value<QList<qreal>>().size()) / 2; }
    int cartsUnderWay() { return road->property("carts").value<Procession*>()->size(); }

    TradeRoadViewModel* road = nullptr;
};

TEST_F(TradeRoadTest, isPavedWhileTheSecondTownGrowsAndThenCartsDrive) {
    lay();
    EXPECT_EQ(lengthOf("dots"), 17);
    EXPECT_EQ(lengthOf("paved"), 0);

    kingdom.Data().TownBuildCurrencyAmount = 1;
    get<RegionTownsService>().CheckTownBuildingPossible(town("Town2"));
    get<RegionTownsService>().StartBuildingTown(town("Town2"));
    run(50);
    EXPECT_NEAR(lengthOf("paved"), 8, 1);
    EXPECT_EQ(cartsUnderWay(), 0);

    run(51);
    get<RegionTownsService>().FinishBuildingTown(town("Town2"));
    EXPECT_TRUE(road->property("open").toBool());
    EXPECT_EQ(lengthOf("paved"), 17);
    run(1.9);
    EXPECT_EQ(cartsUnderWay(), 0);
    run(0.3);
    EXPECT_EQ(cartsUnderWay(), 1);
    run(2);
    EXPECT_EQ(cartsUnderWay(), 2);
}

TEST_F(TradeRoadTest, growsFromTheBuiltTownAlsoWhenItIsListedTheOtherWayRound) {
    lay("Town1", "Town2");
    kingdom.Data().TownBuildCurrencyAmount = 1;
    get<RegionTownsService>().StartBuildingTown(town("Town2"));
    run(50);
    ASSERT_NEAR(lengthOf("paved"), 8, 1);
    EXPECT_NEAR(road->property("paved").value<QList<qreal>>().last(), 40, 0.1);
}

TEST_F(TradeRoadTest, tellsWhatEachTownHasFromTheOther) {
    lay();
    TradeRoadData& data = *kingdom.Data().TradeNetwork->GetRoad("Town1", "Town2");
    for (const auto& [bonus, text] : {std::pair(0.5f, "+ 50%"), {0.15f, "+ 15%"}, {0.125f, "+ 12.5%"}, {0.f, ""}}) {
        data.TradeBonus = bonus;
        EXPECT_EQ(road->property("bonus").toString(), text);
    }
    kingdom.Data().TradeNetwork->GetRoad("Town2", "Town1")->TradeBonus = 2.9f;
    EXPECT_EQ(road->property("returnBonus").toString(), "+ 290%");
}

TEST_F(TradeRoadTest, namesTheTownsWithoutARoad) {
    CapturedLog log;
    lay("Nowhere");
    ASSERT_FALSE(log.lines.empty());
    EXPECT_NE(log.lines[0].find("There is no trade road for StartTown Town1 and EndTown Nowhere"), std::string::npos);
}

}
}
