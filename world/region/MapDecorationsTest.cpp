#include "app/testing/TestMapView.h"
#include "state/features/BossTownDataRepository.h"
#include "world/camera/RegionViewCameraHandler.h"
#include "world/region/ChangeWaterColorByCamPosition.h"
#include "world/region/DisplayOnTownBuild.h"
#include "world/region/RegionRevealAnimationPlayer.h"
#include "world/region/Teasers.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct MapDecorationsTest : testing::Test, TestMapView {
    MapDecorationsTest() { openMap(); }

    BossTownData& boss() { return bossTowns.Data().GetBossTownData(BossTownType::GrasSettingBoss); }
    RegionRevealAnimationPlayer& hiddenRegion() {
        return add<RegionRevealAnimationPlayer>(
            "RegionRevealAnimationPlayer { bossTownType: BossTownType.GrasSettingBoss }");
    }
    int popups() {
        int count = 0;
        forEachBelow(stage.root(), [&](QObject& object) { count += bool(dynamic_cast<PopupViewModel*>(&object)); });
        return count;
    }
};

TEST_F(MapDecorationsTest, thePlayerSeesOnceHowARegionIsRevealed) {
    auto& region = hiddenRegion();
    run(2);
    EXPECT_FALSE(region.property("revealed").toBool());
    boss().NextSettingUnlocked = true;
    run(0.9);
    EXPECT_FALSE(region.property("revealed").toBool());
    run(0.3);
    EXPECT_TRUE(region.property("revealed").toBool());

    auto& later = hiddenRegion();
    bool revealedWhenSettled = false;
    QObject::connect(&later, &Component::settledChanged,
                     [&] { revealedWhenSettled = later.property("revealed").toBool(); });
    run(0.1);
    EXPECT_TRUE(revealedWhenSettled) << "the clouds would part again";
}

TEST_F(MapDecorationsTest, theDragonAndTheIslandsAreExplainedOnceAtATime) {
    auto& dragon = add<DragonIslandTeaserObject>("DragonIslandTeaserObject {}");
    dragon.OnSelection();
    dragon.OnSelection();
    run(0.1);
    EXPECT_EQ(popups(), 1);
    auto& island = add<IslandTeaser>("IslandTeaser {}");
    island.OnSelection();
    island.OnSelection();
    run(0.1);
    EXPECT_EQ(popups(), 2);
}

TEST_F(MapDecorationsTest, whatBelongsToATownIsThereOnceItIsBuilt) {
    auto& shown =
        add<DisplayOnTownBuild>("DisplayOnTownBuild { regionID: RegionName.GrasRegion; townLocationID: \"Town2\" }");
    run(0.1);
    town("Town2").TownBuildData->BuildingStarted = true;
    EXPECT_FALSE(shown.property("built").toBool());
    town("Town2").TownBuildData->Built = true;
    EXPECT_TRUE(shown.property("built").toBool());
}

TEST_F(MapDecorationsTest, theSeaKnowsWhenTheCameraLooksAtTheIslands) {
    auto& sea = add<ChangeWaterColorByCamPosition>("ChangeWaterColorByCamPosition { yChangeThreshold: -40 }");
    run(0.1);
    for (const auto& [z, island] : {std::pair(-39, false), {-40, true}, {0, false}}) {
        view.get<RegionViewCameraHandler>().MoveTo({0, 0, float(z)}, 0, QEasingCurve::Linear);
        EXPECT_EQ(sea.property("island").toBool(), island) << z;
    }
}

}
}
