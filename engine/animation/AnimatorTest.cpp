/*
 * Builds a small QML look on a stage and drives it from C++ through the Animator on the same
 * object. One test hides and shows the look to see when triggers arrive, the other steps the
 * animation of a bound value by hand.
 */
#include "engine/animation/Animator.h"
#include "engine/scene/Stage.h"
#include "engine/testing/HandAnimations.h"
#include "engine/testing/ManualClock.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct AnimatorTest : testing::Test {
    AnimatorTest() {
        look.setData(R"(
            import QtQuick
            import Fernhallow
            Item {
                property int taps
                property bool selected: ring.values.Selected ?? false
                x: selected ? 100 : 0
                Behavior on x { NumberAnimation { duration: 1000 } }
                Parameters { id: ring; onTriggered: name => { if (name === "Tap") taps += 1 } }
            })",
                     QUrl());
        object = &stage.make(&look, container, {});
        animator = findOn<Animator>(object);
        frames.run(0.1);
    }

    ManualClock clock;
    Frames frames{clock};
    Stage stage{frames};
    Container container;
    QQmlComponent look{&stage};
    QObject* object;
    Animator* animator;
};

TEST_F(AnimatorTest, aTriggerWaitsUntilTheLookIsActive) {
    animator->SetTrigger("Tap");
    // This is emitted as well, but the look's handler counts only "Tap", so taps stays at 1.
    animator->SetTrigger("Unheard");
    EXPECT_EQ(object->property("taps"), 1);
    setShown(*object, false);
    // The look is hidden, so this one is held, and taps becomes 2 only when the look is shown
    // again.
    animator->SetTrigger("Tap");
    animator->SetBool("Selected", true);
    EXPECT_EQ(object->property("taps"), 1);
    setShown(*object, true);
    EXPECT_EQ(object->property("taps"), 2);
    EXPECT_TRUE(animator->GetBool("Selected"));
}

TEST_F(AnimatorTest, aLookFollowsItsValuesAsFastAsTheTestSays) {
    HandAnimations animations;
    animator->SetBool("Selected", true);
    EXPECT_TRUE(object->property("selected").toBool());
    animations.pass(0);
    animations.pass(0.5);
    // Half of the 1000 milliseconds have passed, and a NumberAnimation is linear by default, so x
    // is halfway between 0 and 100.
    EXPECT_NEAR(object->property("x").toDouble(), 50, 1);
    animations.pass(0.5);
    EXPECT_EQ(object->property("x"), 100);
}

}
}
