#include "app/testing/TestTownView.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/StagePictures.h"
#include "rewards/eventfuldays/EventfulDaysNotificationDataHandler.h"
#include "rewards/eventfuldays/EventfulDaysService.h"
#include "rewards/eventfuldays/UseEventfulDaysPopup.h"
#include "rewards/inventory/InventoryItem.h"
#include "rewards/inventory/InventoryService.h"
#include "state/features/InventoryData.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct EventfulDaysTest : testing::Test, TestTownView {
    EventfulDaysTest() {
        useShippedContent();
        open("GrasSettingTown1");
    }
    UseEventfulDaysPopup& offer() {
        add<InventoryItem>("InventoryItem { type: InventoryItemType.EventfulDays }").use();
        run(0.5);
        return *findBelow<UseEventfulDaysPopup>(&stage.root());
    }
    int held() { return get<InventoryService>().GetDataOf(InventoryItemType::EventfulDays).Amount; }
    NotificationsData::Request countdown() {
        run(0.1);
        return get<NotificationsData>().Find(NotificationType::EventfulDays);
    }
};

TEST_F(EventfulDaysTest, addUpAndAreCountedDown) {
    get<InventoryService>().Add(InventoryItemType::EventfulDays, 1);
    UseEventfulDaysPopup& popup = offer();
    EXPECT_EQ(picturesOf(stage, "popup-eventfuldays"), "");
    EXPECT_THAT(figuresInSight(stage.root()), testing::HasSubstr("[lantern] [hourglass] 00:05:00"));
    popup.submit();
    EXPECT_EQ(held(), 0);
    EXPECT_FALSE(get<InventoryService>().IsItemCurrentlyUsed());

    const auto first = countdown();
    EXPECT_TRUE(first);
    get<EventfulDaysService>().GrantBonus();
    EXPECT_NE(countdown(), first) << "it shows itself again";
    frame(2 * get<EventfulDaysService>().BonusTime - 1);
    EXPECT_TRUE(countdown());
    frame(1);
    EXPECT_FALSE(countdown());
}

TEST_F(EventfulDaysTest, forDiamondsTakeNoItemThatHasComeMeanwhile) {
    UseEventfulDaysPopup& popup = offer();
    EXPECT_EQ(popup.diamondCosts(), config.powerUps.itemCost.costs.at(InventoryItemType::EventfulDays));
    get<InventoryService>().Add(InventoryItemType::EventfulDays, 1);
    popup.submit();
    EXPECT_EQ(held(), 1);
}

}
}
