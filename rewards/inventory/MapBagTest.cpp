/*
 * Builds the bag of power-ups over the map stage, opens its rollout and uses items by their
 * position. Each test then looks below the stage root for the type of popup that the item should
 * have opened, which shows whether it works without an open town.
 */
#include "app/testing/TestTownView.h"
#include "engine/testing/StagePictures.h"
#include "rewards/inventory/InventoryItem.h"
#include "rewards/inventory/PowerUpRollout.h"
#include "rewards/timewarps/TimeWarpPopups.h"
#include "ui/popups/AdvisorPopupViewModel.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// Over the map, where no town is open.
struct MapBagTest : testing::Test, TestTownView {
    MapBagTest() {
        useShippedContent();
        openGate(UnlockConditionType::MenuPowerUpButton);
        begin();
        stage.make("MapBag.qml", services, {.place = &stage.root()});
        run(0.1);
        rollout().toggle();
    }
    PowerUpRollout& rollout() { return *findBelow<PowerUpRollout>(&stage.root()); }
    template<class Popup>
    Popup* use(int place) {
        std::vector<InventoryItem*> items;
        forEachBelow(stage.root(), [&](QObject& object) {
            if (auto* item = dynamic_cast<InventoryItem*>(&object)) items.push_back(item);
        });
        // at() throws when the bag holds fewer items, so a wrong place fails the test instead of
        // reading past the end.
        items.at(place)->use();
        run(0.5);
        return findBelow<Popup>(&stage.root());
    }
};

TEST_F(MapBagTest, offersWhatHelpsAWholeRegion) {
    EXPECT_EQ(picturesOf(stage, "map-bag"), "");
    TownData& town = TestWorld::town("GrasSettingTown1");
    // PowerUps::Use throws for a region time warp while no region is loaded, so the current region
    // is set before the item is used.
    kingdom.Data().LoadedScenesData->CurrentRegion = town.DataParent;
    town.MoneyProductionPerSecond = 5;
    EXPECT_TRUE(use<TimeWarpPopup>(0));
}

TEST_F(MapBagTest, sendsThePlayerToATownForTheRest) {
    const auto* advisor = use<AdvisorPopupViewModel>(1);
    ASSERT_TRUE(advisor);
    EXPECT_EQ(advisor->property("advice"), "UseInTownHall");
}

}
}
