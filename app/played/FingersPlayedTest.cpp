#include "app/testing/PlayedGame.h"
#include "production/model/ProducerUpgradeService.h"
#include "world/camera/TownViewCameraHandler.h"

namespace Quillmere {
namespace {

struct FingersPlayedTest : testing::Test, PlayedGame {
    void pinch(double from, double to) {
        const QPointF middle(screen().width() / 2, screen().height() * 0.4);
        for (int step = 0; step <= 10; ++step) {
            const QPointF half(std::lerp(from, to, step / 10.) / 2, 0);
            const auto state = step == 0   ? QEventPoint::Pressed
                               : step < 10 ? QEventPoint::Updated
                                           : QEventPoint::Released;
            touch(state, {middle - half, middle + half});
            watch(30, 1);
        }
        watch(500);
    }
    double zoom() { return view().get<TownViewCameraHandler>().CurrentCameraZoom(); }
    double place() { return view().get<TownViewCameraHandler>().TargetPosition().x(); }
};

TEST_F(FingersPlayedTest, aDesktopWithATouchScreenIsPlayedByFingersAndMouse) {
    start();
    game->window().removeEventFilter(&undisturbed);
    town().SetCurrency(SoftCurrency::Money, 1e6);
    // This level unlocks moving the camera.
    view().get<ProducerUpgradeService>().MultipleOutputUpgradesForProducer(
        *town().GetProducerDataOfLocation(ProducerType::WoodcutterTutorial), 1);
    for (const bool finger : {true, false, true}) {
        usesFinger = finger;
        const ProducerType type = town().GetProducerDatas()[finger ? 0 : 1]->ProducerTypeID;
        const int level = levelOf(type);
        tapBuilding(type);
        press(level ? "Upgrade" : "Build");
        EXPECT_TRUE(waitFor([&] { return levelOf(type) == level + 1; }));

        watch(1500);
        const double before = place();
        drag({screen().width() / 2, screen().height() * 0.4}, {-100, 0});
        EXPECT_GT(place(), before + 3);
        drag({screen().width() / 2, screen().height() * 0.4}, {100, 0});
        EXPECT_EQ(levelOf(type), level + 1) << "one touch, one press";
    }
    const double before = zoom();
    pinch(300, 150);
    EXPECT_GT(zoom(), before + 0.1);
}

}
}
