#include "engine/device/Screen.h"
#include "world/camera/CameraMoveHandler.h"
#include "world/camera/CameraZoomHandler.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

void expectNear(const QVector3D& a, const QVector3D& b) {
    EXPECT_LT(a.distanceToPoint(b), 0.02) << a.x() << ' ' << a.y() << ' ' << a.z();
}

struct CameraZoomTest : testing::Test, Listener {
    CameraZoomTest() { screen.set({1280, 720}, 96); }

    float gesture(float from, float step) {
        zoom.SetSnapToSoftBorder(false);
        zoom.SetTweenSpeed(0);
        zoom.ZoomTo(from);
        zoom.ZoomBy(step * length);
        return zoom.TargetZoom();
    }

    static constexpr float length = 894.42719f; // of the distances

    Screen screen;
    OrientationStateChecker orientation{screen, {}};
    MessagingService messages;
    Tweens tweens;
    Camera camera;
    CameraZoomHandler zoom{{}, messages, tweens, camera, orientation};
};

TEST_F(CameraZoomTest, placesTheCameraAtOnceAndOnALineBeyondTheBorders) {
    expectNear(camera.localPosition(), {0, 370, -260});
    expectNear(zoom.CalcualteCameraLocalPosition(1.1f), {0, 50 + 880, -100 - 440});
    expectNear(zoom.CalcualteCameraLocalPosition(-0.1f), {0, 50 - 80, -100 + 40});
}

TEST_F(CameraZoomTest, gesturesMeetGrowingResistanceBeyondTheBordersButNoneOnTheWayBack) {
    const struct {
        float from, step, to;
    } cases[] = {{0.5f, 0.2f, 0.7f},   {1, 0.05f, 1.025f},      {1, 0.1f, 1},
                 {0, -0.03f, -0.012f}, {-0.04f, 0.01f, -0.03f}, {1.08f, -0.01f, 1.07f}};
    for (const auto& [from, step, to] : cases)
        EXPECT_NEAR(gesture(from, step), to, 0.0001) << from << " by " << step;
}

TEST_F(CameraZoomTest, springsBackWhenTheGestureEnds) {
    gesture(1, 0.05f);
    zoom.SetTweenSpeed(1);
    zoom.SetSnapToSoftBorder(true);
    EXPECT_EQ(zoom.TargetZoom(), 1);
    EXPECT_NEAR(zoom.CurrentZoom(), 1.025, 0.0001);
    tweens.run(1);
    EXPECT_EQ(zoom.CurrentZoom(), 1);
}

TEST_F(CameraZoomTest, aTargetBeyondTheBorderIsReachedAndLeftAgain) {
    zoom.ZoomTo(1.06f);
    tweens.run(1);
    EXPECT_NEAR(zoom.CurrentZoom(), 1.06, 0.0001);
    EXPECT_EQ(zoom.TargetZoom(), 1);
    tweens.run(1);
    EXPECT_EQ(zoom.CurrentZoom(), 1);
}

TEST_F(CameraZoomTest, takesTheDistancesOfTheNewOrientationWithoutANewTarget) {
    Camera turned;
    CameraZoomHandler handler({.ZoomDistancesPortait = {0, 1000, 500}}, messages, tweens, turned, orientation);
    screen.set({720, 1280}, 96);
    tweens.run(1);
    expectNear(turned.localPosition(), {0, 50 + 400, -100 - 200});
}

TEST(CameraMoveAreaTest, itsBordersBelongToIt) {
    const CameraRectangularMoveArea area({});
    EXPECT_TRUE(area.DoesAreaContainPosition({150, 7, 150}));
    EXPECT_FALSE(area.DoesAreaContainPosition({150.01f, 0, 0}));
    EXPECT_NEAR(area.DistanceToBorder({150.01f, 0, 0}), 0.01, 0.001);
    expectNear(area.NextBorderPosition({170, 3, -190}), {150, 3, -150});
    expectNear(area.GetInnerNormalOfNextBorderPosition({170, 0, 0}), {0, 0, -1});
}

struct CameraMoveTest : testing::Test, Listener {
    CameraMoveTest() { move.SetMoveArea(&area); }

    QVector3D drag(const QVector3D& delta) {
        move.MoveBy(delta);
        move.LateTick();
        return move.TargetPosition();
    }

    Tweens tweens;
    Camera camera;
    CameraRectangularMoveArea area{{}};
    CameraMoveHandler move{{}, tweens, camera};
};

TEST_F(CameraMoveTest, aStepBeyondTheBorderIsShortenedOrRefused) {
    expectNear(drag({140, 0, 0}), {140, 0, 0});
    expectNear(drag({35, 0, 0}), {140 + 17.5, 0, 0});
    expectNear(drag({60, 0, 0}), {140 + 17.5, 0, 0});
}

TEST_F(CameraMoveTest, theCameraFollowsAndReturnsToTheBorderWhenItIsLetGo) {
    drag({140, 0, 0});
    drag({35, 0, 0});
    tweens.run(0.25);
    expectNear(camera.lookAtTarget(), {157.5, 0, 0});
    move.SetSnapToSoftBorder(true);
    move.LateTick();
    tweens.run(0.25);
    expectNear(camera.lookAtTarget(), {150, 0, 0});
}

TEST_F(CameraMoveTest, whileItIsSentSomewhereGesturesCountOnlyAfterTheirBegin) {
    move.MoveTo({100, 0, 0});
    expectNear(drag({0, 0, 10}), {100, 0, 0});
    tweens.run(0.125);
    const QVector3D onTheWay = camera.lookAtTarget();
    move.CancelMoveTo();
    expectNear(drag({0, 0, 10}), onTheWay + QVector3D(0, 0, 10));
}

TEST_F(CameraMoveTest, whoeverIsToldOfATargetMaySendTheCameraElsewhere) {
    move.OnTargetPositionChange.add(*this, [this] {
        if (move.TargetPosition().z() < 0) move.MoveTo({0, 0, 0});
    });
    drag({0, 0, 20});
    tweens.run(1);
    drag({0, 0, -50});
    tweens.run(1);
    expectNear(camera.lookAtTarget(), {0, 0, 0});
}

TEST_F(CameraMoveTest, bouncesOffTheBorderWhereThatIsWanted) {
    CameraMoveHandler bouncing({.EnableBounceFromBorder = true}, tweens, camera);
    bouncing.SetMoveArea(&area);
    bouncing.MoveBy({140, 0, 0}), bouncing.LateTick();
    bouncing.MoveBy({20, 0, 0}), bouncing.LateTick();
    bouncing.LateTick();
    const QVector3D before = bouncing.TargetPosition();
    bouncing.MoveBy({10, 0, 3}), bouncing.LateTick();
    // The step is only slightly shorter, for the camera is just two units outside the border.
    const QVector3D step = bouncing.TargetPosition() - before;
    EXPECT_LT(step.x(), 0);
    EXPECT_NEAR(step.z() / step.x(), -0.3, 0.001);
}

}
}
