#include "engine/random/Random.h"
#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"
#include "ui/scenes/LoadingSceneData.h"
#include "ui/texts/Localizer.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(LoadingCurtainTest, isDownWhileScenesChange) {
    ManualClock clock;
    Frames frames(clock);
    Stage stage(frames);
    Random random(1);
    LoadingSceneData loading;
    Localizer localizer{QLocale(QLocale::English)};
    Container container;
    container.instance(random);
    container.instance(loading);
    container.instance(localizer);
    const QObject& curtain = stage.make("LoadingCurtain.qml", container, {});
    const auto isDown = [&] { return curtain.property("down").toBool(); };
    EXPECT_FALSE(isDown());
    loading.ChangingScene = true;
    EXPECT_TRUE(isDown());
    loading.ChangingScene = false;
    EXPECT_FALSE(isDown());
}

}
}
