#include "engine/frame/Tween.h"

#include <gtest/gtest.h>

#include <optional>

namespace Quillmere {
namespace {

struct Owner : Listener {};

struct TweenTest : testing::Test {
    Tweens tweens;
    std::optional<Owner> owner{std::in_place};
    double shown = -1;
    int ends = 0;

    Tween start(auto from, double to, double duration) {
        return tweens.start<double>(*owner, from, to, duration, [this](double value) { shown = value; })
            .ease(QEasingCurve::Linear)
            .onEnd([this] { ++ends; });
    }
};

TEST_F(TweenTest, goesFromWhereTheValueIsWhenItBeginsToItsEnd) {
    double value = 0;
    start([&] { return value; }, 20, 1).delay(0.5);
    tweens.run(0.4);
    EXPECT_EQ(shown, -1);
    value = 10;
    tweens.run(0.35);
    EXPECT_DOUBLE_EQ(shown, 12.5);
    tweens.run(5);
    EXPECT_DOUBLE_EQ(shown, 20);
    tweens.run(1);
    EXPECT_EQ(ends, 1);
}

TEST_F(TweenTest, canBeKilledScaledAndMoved) {
    Tween tween = start(0.0, 10, 1);
    tween.timeScale(2);
    tweens.run(0.1);
    EXPECT_DOUBLE_EQ(shown, 2);
    tween.jumpTo(0.5);
    EXPECT_DOUBLE_EQ(tween.fraction(), 0.5);
    tween.kill();
    tweens.run(9);
    EXPECT_DOUBLE_EQ(shown, 2);
    EXPECT_EQ(ends, 0);
}

TEST_F(TweenTest, endsSilentlyWithItsOwner) {
    start(0.0, 10, 1);
    tweens.run(0.1);
    owner.reset();
    tweens.run(9);
    EXPECT_DOUBLE_EQ(shown, 1);
    EXPECT_EQ(ends, 0);
}

TEST_F(TweenTest, beginsAnewForEver) {
    start(0.0, 10, 1).endless();
    tweens.run(3.25);
    EXPECT_DOUBLE_EQ(shown, 2.5);
}

TEST_F(TweenTest, mayHaveASpeedInPlaceOfADuration) {
    QVector3D place;
    tweens.startWithSpeed<QVector3D>(*owner, QVector3D(0, 0, 0), QVector3D(0, 3, 4), 2.5, [&](auto at) { place = at; })
        .ease(QEasingCurve::Linear);
    tweens.run(1);
    EXPECT_EQ(place, QVector3D(0, 1.5, 2));
}

}
}
