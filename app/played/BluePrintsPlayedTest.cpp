#include "app/testing/PlayedGame.h"
#include "production/model/ProducerUpgradeService.h"
#include "rewards/blueprints/BluePrintService.h"
#include "rewards/blueprints/BluePrintView.h"
#include "world/kingdom/RegionTownsService.h"
#include "world/producers/ProducerViewModel.h"

namespace Quillmere {
namespace {

struct BluePrintsPlayedTest : testing::Test, PlayedGame {
    BluePrint& findParts(const QString& trade, std::initializer_list<int> parts) {
        BluePrint& bluePrint = *base().get<BluePrintService>().FindByID("blueprint." + trade);
        for (const int part : parts)
            bluePrint.Unlock(part);
        return bluePrint;
    }
    void openScreen() {
        press("menu");
        press("Blueprints");
        ASSERT_TRUE(waitFor([&] { return firstCard(); }));
    }
    BluePrintView* firstCard() { return findBelow<BluePrintView>(game->window().contentItem()); }
    int lookOfFarm() {
        const auto& buildings = base().get<BuildingViewModelHandler>();
        return buildings.GetViewModelForLocationID(ProducerType::FarmTutorial)->property("visualsLevel").toInt();
    }
    /// Daily presents come with the second town, and show their card at once.
    void closePresents() {
        ASSERT_TRUE(waitFor([&] { return offers("close"); }));
        press("close");
        ASSERT_TRUE(waitFor([&] { return isFree(); }));
    }
};

TEST_F(BluePrintsPlayedTest, aClaimedBlueprintGivesTheFarmItsThirdLookForGood) {
    start();
    growTo(town(), 12);
    town().SetCurrency(SoftCurrency::Money, 1e30);
    ProducerData& farm = *town().GetProducerDataOfLocation(ProducerType::FarmTutorial);
    while (farm.OutputLevel < 60)
        ASSERT_TRUE(base().get<ProducerUpgradeService>().UpgradeOutputLevelOfProducer(farm));
    kingdom().TownBuildCurrencyAmount = 1e6;
    for (const char* id : {"GrasSettingTown2", "GrasSettingTown3"}) {
        base().get<RegionTownsService>().StartBuildingTown(*kingdom().GetTownDataOfLocation(id));
        base().get<RegionTownsService>().FinishBuildingTownWithDiamonds(*kingdom().GetTownDataOfLocation(id));
    }
    kingdom().HardCurrencyStock = 100;
    findParts("Farm", {0, 1, 2, 3});
    findParts("Mill", {0, 3});
    findParts("Woodcutter", {2});
    closePresents();
    EXPECT_EQ(lookOfFarm(), 2);

    openScreen();
    keepPictures("blueprints");
    press("Assemble");
    keepPicture("blueprint-assembling");
    press("Finish now");
    watch(400);
    keepPicture("blueprint-finish");
    press("diamond");
    // The price falls with time, so it is lower on a slow machine.
    EXPECT_TRUE(waitFor([&] { return kingdom().HardCurrencyStock < 100; }));
    EXPECT_NEAR(kingdom().HardCurrencyStock, 100 - 36, 2);
    press("Claim");
    keepPicture("blueprint-claim");
    EXPECT_TRUE(waitFor([&] { return lookOfFarm() == 3; }));
    goBack();
    EXPECT_TRUE(waitFor([&] { return !firstCard(); }));

    openScreen();
    keepPicture("blueprints-again");
    firstCard()->turn();
    watch(600);
    keepPicture("blueprint-back");

    game.reset();
    start();
    EXPECT_EQ(lookOfFarm(), 3);
    EXPECT_FALSE(findParts("Mill", {}).IsNewPart(3));
}

}
}
