#include "progression/vip/VIPPanel.h"
#include "app/testing/TestTownView.h"
#include "engine/testing/StagePictures.h"
#include "progression/vip/VIPService.h"

#include <gtest/gtest.h>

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

    panel.showLevels();
    game.run(0.5);
    EXPECT_EQ(picturesOf(game.stage, "popup-vip"), "");
}

}
}
