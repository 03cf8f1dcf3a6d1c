#include "engine/scene/Stage.h"
#include "engine/testing/HandAnimations.h"
#include "engine/testing/ManualClock.h"

#include <gmock/gmock.h>

namespace Quillmere {
namespace {

struct MaterialAnimatorTest : testing::Test {
    void make(const QByteArray& qml) {
        QQmlComponent look(&stage);
        look.setData("import QtQuick\nimport Fernhallow\n" + qml, {});
        animator.reset(look.create());
        ASSERT_TRUE(animator) << qPrintable(look.errorString());
        animations.pass(0.001); // Animations begin with the first picture.
    }

    HandAnimations animations;
    ManualClock clock;
    Frames frames{clock};
    Stage stage{frames};
    std::unique_ptr<QObject> animator;
};

TEST_F(MaterialAnimatorTest, followsItsCurveAsItsTypeSays) {
    const struct {
        const char* type;
        std::vector<double> factors; ///< one for each second
    } cases[] = {{"Loop", {0.5, 0, 0.5, 0}}, {"Ping", {0.5, 1, 0.5, 0}}, {"Once", {0.5, 1, 1, 1}}};
    for (const auto& [type, factors] : cases) {
        make("MaterialAnimator { duration: 2000; startRandom: false; curve: share => share; type: MaterialAnimator." +
             QByteArray(type) + " }");
        for (const double factor : factors) {
            animations.pass(1);
            EXPECT_NEAR(animator->property("factor").toDouble(), factor, 0.01) << type;
        }
    }
}

TEST_F(MaterialAnimatorTest, aSheetIsPlayedInReadingOrderWithoutItsLastRow) {
    make("SpriteSheetNG { uvTieX: 2; uvTieY: 3; fps: 10 }");
    std::vector<std::pair<float, int>> seen;
    animations.pass(0.05);
    for (int i = 0; i < 5; ++i) {
        const auto offset = animator->property("offset").value<QVector2D>();
        seen.emplace_back(offset.x(), qRound(offset.y() * 3));
        animations.pass(0.1);
    }
    EXPECT_THAT(seen, testing::ElementsAre(std::pair(0, 2), std::pair(0.5f, 2), std::pair(0, 1), std::pair(0.5f, 1),
                                           std::pair(0, 2)));
}

}
}
