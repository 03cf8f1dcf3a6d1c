#include "progression/vip/VIPPanel.h"
#include "app/testing/TestTownView.h"
#include "engine/testing/FiguresInSight.h"
#include "engine/testing/StagePictures.h"
#include "production/workers/VIPInfoButton.h"
#include "progression/vip/VIPLevelsPopup.h"
#include "progression/vip/VIPService.h"
#include "ui/notifications/GameNotification.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

TEST(VIPPanelTest, showsTheLadderAsFarAsThePlayerHasCome) {
    TestTownView game;
    game.useShippedContent();
    game.open("GrasSettingTown1");
    auto& panel = game.add<VIPPanel>("VIPPanel {}");
    game.get<VIPService>().SetPoints(500);
    EXPECT_EQ(panel.property("level"), 1);
    const auto rung = [&](int level) { return panel.property("ladder").toList().at(level).toMap(); };
    EXPECT_TRUE(rung(1)["reached"].toBool());
    EXPECT_FALSE(rung(2)["reached"].toBool());
    EXPECT_EQ(rung(2)["progress"], 0.5);
    EXPECT_EQ(rung(2)["uses"].toMap()["Distribute"], game.config.vipConfig.levels[2].uses.at(UsageType::Distribute));

    game.add<VIPInfoButton>("VIPInfoButton {}").open();
    game.run(0.5);
    EXPECT_EQ(picturesOf(game.stage, "popup-vip"), "");
    EXPECT_THAT(
        figuresInSight(game.stage.root()),
        testing::HasSubstr(
            "2 [worker] 34 [hammer] 34 [hat] 3 [warp] 3 [lantern] 3 [tower] 4 [warp-region] 2 500 / 1000 points"));
}

TEST(VIPLevelNotifierTest, tellsOfEachNewLevelUntilThePlayerLooks) {
    TestTownView game;
    game.useShippedContent();
    game.open("GrasSettingTown1");
    game.add<QObject>("NotificationEdge { x: 500; room: 3 }");
    auto& vip = game.get<VIPService>();
    const auto panel = [&] {
        game.run(1.5);
        return findBelow<GameNotification>(&game.stage.root());
    };
    vip.SetPoints(vip.GetPointsForLevel(1) - 1);
    EXPECT_FALSE(panel());
    for (const int level : {1, 2}) {
        vip.SetPoints(vip.GetPointsForLevel(level));
        ASSERT_TRUE(panel()) << level;
        panel()->click();
        EXPECT_FALSE(panel()) << level;
        auto* ladder = findBelow<VIPLevelsPopup>(&game.stage.root());
        ASSERT_TRUE(ladder) << level;
        ladder->close();
    }
}

}
}
