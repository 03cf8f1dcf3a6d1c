#include "world/kingdom/RegionTownsService.h"

#include "app/testing/TestWorld.h"
#include "core/messages/MessageKeys.h"
#include "world/kingdom/KingdomDataService.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct RegionTownsServiceTest : testing::Test {
    void begin(double material = 10) {
        world.begin();
        world.kingdom.Data().TownBuildCurrencyAmount = material;
        town = &world.town("Town2");
        service = &world.get<RegionTownsService>();
        for (TownEvents event :
             {TownEvents::TownStartedBuilding, TownEvents::TownFinishedBuilding, TownEvents::TownLevelChanged})
            subscriptions.push_back(
                world.messages.subscribe(event, [this, event](TownData&) { heard.push_back(event); }));
    }

    TestWorld world;
    TownData* town;
    RegionTownsService* service;
    std::vector<Subscription> subscriptions;
    std::vector<TownEvents> heard;
};

TEST_F(RegionTownsServiceTest, BuildsATownForMaterialAndTime) {
    world.townConfig("Town2").building.buildCost = 10.9f;
    begin(25);
    service->StartBuildingTown(*town);
    service->StartBuildingTown(*town);
    EXPECT_EQ(world.kingdom.Data().TownBuildCurrencyAmount, 15);
    world.kingdom.Data().TownBuildCurrencyAmount = 5;
    EXPECT_FALSE(town->TownBuildData->EnoughCurrencyToBuild);
    EXPECT_EQ(totalSeconds(town->TownBuildData->TimeTownBuildingIsFinished - world.time.Now()), 60);
    for (int i = 0; i < 59; ++i)
        world.frame(1);
    service->FinishBuildingTown(*town);
    EXPECT_FALSE(town->TownBuildData->ReadyToFinishBuild);
    EXPECT_FALSE(town->TownBuildData->Built);
    world.frame(1), world.frame(0.34);
    EXPECT_TRUE(town->TownBuildData->ReadyToFinishBuild);
    EXPECT_EQ(town->Level, -1);
    service->FinishBuildingTown(*town);
    EXPECT_EQ(town->Level, 0);
    service->FinishBuildingTown(*town);
    EXPECT_THAT(heard, ElementsAre(TownEvents::TownStartedBuilding, TownEvents::TownFinishedBuilding,
                                   TownEvents::TownLevelChanged));
}

TEST_F(RegionTownsServiceTest, IsReadyAtOnceWithoutBuildTime) {
    world.townConfig("Town2").building.buildTime = 0;
    begin();
    service->StartBuildingTown(*town);
    EXPECT_TRUE(town->TownBuildData->ReadyToFinishBuild);
    EXPECT_THAT(heard, ElementsAre(TownEvents::TownStartedBuilding));
    world.frame(0.33), world.frame(0.01);
    EXPECT_THAT(heard, ElementsAre(TownEvents::TownStartedBuilding, TownEvents::TownFinishedBuilding));
}

TEST_F(RegionTownsServiceTest, DiamondsEndTheWait) {
    begin();
    service->StartBuildingTown(*town);
    service->FinishBuildingTownWithDiamonds(*town);
    service->FinishBuildingTownWithDiamonds(*town);
    EXPECT_TRUE(town->TownBuildData->Built);
    EXPECT_THAT(heard, ElementsAre(TownEvents::TownStartedBuilding, TownEvents::TownFinishedBuilding,
                                   TownEvents::TownLevelChanged));
}

TEST_F(RegionTownsServiceTest, NeedsTheMaterial) {
    begin(9.9);
    service->StartBuildingTown(*town);
    EXPECT_FALSE(town->TownBuildData->BuildingStarted);
    EXPECT_EQ(world.kingdom.Data().TownBuildCurrencyAmount, 9.9);
    EXPECT_THAT(heard, IsEmpty());
}

TEST_F(RegionTownsServiceTest, GoesOnWithAConstructionOfTheLastGame) {
    begin();
    service->StartBuildingTown(*town);
    TestWorld later(world.save());
    later.clock.now = 100;
    later.time.Tick();
    later.begin();
    EXPECT_TRUE(later.town("Town2").TownBuildData->ReadyToFinishBuild);
}

TEST_F(RegionTownsServiceTest, KnowsWhereTownsCanBeBuilt) {
    world.addTown("Town3", {"Town2"});
    world.addTown("Town4", {});
    begin();
    EXPECT_TRUE(service->HasTownBuildingSpaceBuiltNeighbors(*town));
    EXPECT_FALSE(service->HasTownBuildingSpaceBuiltNeighbors(world.town("Town3")));
    EXPECT_FALSE(service->HasTownBuildingSpaceBuiltNeighbors(world.town("Town4")));
    EXPECT_THAT(service->CreateListOfUnbuiltBuildingSpaceNeighbors(*town), IsEmpty());
    EXPECT_THAT(service->CreateListOfUnbuiltBuildingSpaceNeighbors(world.town("Town3")), ElementsAre("_town"));
}

TEST_F(RegionTownsServiceTest, BossesAndDesignersLockTowns) {
    world.templates.regions.Templates[RegionName::GrasRegion].BossTownOfPreviousRegion = BossTownType::GrasSettingBoss;
    world.townConfig("Town2").building.buildingUnlocked = true;
    begin();
    EXPECT_TRUE(service->TownBuildingLocked(world.town("Town1")));
    world.bossTowns.Data().GetBossTownData(BossTownType::GrasSettingBoss).NextSettingUnlocked = true;
    EXPECT_FALSE(service->TownBuildingLocked(world.town("Town1")));
    EXPECT_TRUE(service->TownBuildingLocked(*town));
}

TEST_F(RegionTownsServiceTest, CountsTheKingdom) {
    begin();
    EXPECT_EQ(world.kingdom.Data().Level, 0);
    EXPECT_EQ(service->CurrentNumberOfBuiltTowns(), 1);
    service->StartBuildingTown(*town);
    service->FinishBuildingTownWithDiamonds(*town);
    RegionData& region = *town->DataParent;
    EXPECT_EQ(region.CurrentNumberOfTowns, 1) << "until the next level of a town";
    town->Level = 3;
    EXPECT_EQ(world.kingdom.Data().Level, 3);
    EXPECT_EQ(region.CurrentNumberOfTowns, 2);
    EXPECT_EQ(service->CurrentMaxLevelOfTowns(), 3);
}

}
}
