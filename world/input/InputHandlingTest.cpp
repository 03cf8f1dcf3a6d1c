#include "engine/frame/Frames.h"
#include "engine/input/Input.h"
#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "world/camera/CameraMouseInputHandler.h"
#include "world/camera/CameraTouchInputHandler.h"
#include "world/input/TouchInputHandler.h"

#include <QMouseEvent>
#include <QPointingDevice>
#include <QWindow>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using testing::ElementsAre;
using testing::FloatNear;

/// A view with a mill in the middle of the ground and a panel in the upper left corner.
struct InputHandlingTest : testing::Test, Listener {
    InputHandlingTest() {
        input.follow(window);
        container.instance(stage);
        container.instance(colliders);
        auto* look = new QQmlComponent(&stage, &stage);
        look->setData("import QtQuick\n import QtQuick3D\n import Fernhallow\n Item { width: 1280; height: 720\n"
                      "View3D { Node { objectName: 'ground'; Collider { size: '500,0,500' } }\n"
                      "Node { objectName: 'mill'; Collider { size: '8,12,8' } } }\n"
                      "MouseArea { width: 100; height: 100 } }",
                      {});
        stage.make(look, container, {});
    }

    template<class Handler>
    void play(Handler& handler) {
        handler.addObserver(InputHandler::ObservableOptions::ObjectSelected, this, &InputHandlingTest::noteSelected);
        current = &handler;
        runFrame = [&handler, this] {
            frames.beforeDrawing(secondsOfFrame);
            if constexpr (requires { handler.FixedTick(); }) handler.FixedTick();
            handler.Tick();
            if (pointer_) pointer_->Tick();
            handler.LateTick();
            frames.afterDrawing();
        };
    }
    void noteSelected() { selected << current->SelectedSceneObject()->objectName(); }

    void pass(double seconds) {
        for (int frame = 0; frame < seconds / 0.02 - 0.5; ++frame)
            runFrame();
    }

    void send(QEvent&& event) { QCoreApplication::sendEvent(&window, &event); }
    void mouse(QEvent::Type type, QPointF at) { send(QMouseEvent(type, at, at, Qt::LeftButton, Qt::LeftButton, {})); }
    void press(QPointF at) { mouse(QEvent::MouseButtonPress, at), runFrame(); }
    void move(QPointF at) { mouse(QEvent::MouseMove, at), runFrame(); }
    void release(QPointF at) { mouse(QEvent::MouseButtonRelease, at), runFrame(); }
    void turnWheel(int notches) {
        send(QWheelEvent({}, {}, {}, {0, 120 * notches}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false));
        runFrame();
    }

    void touch(QEventPoint::State state, std::vector<QPointF> fingers) {
        QList<QEventPoint> points;
        for (const QPointF& at : fingers)
            points << QEventPoint(int(points.size()), state, at, at);
        send(QTouchEvent(QEvent::TouchUpdate, QPointingDevice::primaryPointingDevice(), {}, points));
        runFrame();
    }

    static constexpr QPointF middle{640, 350};

    ManualClock clock;
    Frames frames{clock};
    Container container;
    Colliders colliders;
    Stage stage{frames};
    Camera camera;
    QWindow window;
    Input input{frames, stage.root()};
    ScreenPositionsRepository positions;
    const InputHandler::Services services{frames, input, camera, colliders, positions};

    InputHandler* current = nullptr;
    CameraPointerInputHandler* pointer_ = nullptr;
    std::function<void()> runFrame;
    double secondsOfFrame = 0.02;
    QStringList selected;
};

struct MouseTest : InputHandlingTest {
    MouseTest() { play(handler); }
    MouseInputHandler handler{{}, services};
};

TEST_F(MouseTest, aShortClickSelectsWhatLiesUnderIt) {
    move(middle);
    press(middle);
    move(middle + QPointF(4, 0));
    release(middle + QPointF(4, 0));
    for (int click = 0; click < 2; ++click) {
        press({900, 500});
        release({900, 500});
    }
    EXPECT_EQ(selected, QStringList({"mill", "ground", "ground"}));
    EXPECT_EQ(positions.GetPosition("SinglePointerPosition").ScreenPosition, QVector2D(900, 500));
}

TEST_F(MouseTest, aClickCountsHoweverSlowlyTheGameDraws) {
    press(middle);
    secondsOfFrame = 0.8;
    release(middle);
    EXPECT_EQ(selected, QStringList({"mill"}));
}

TEST_F(MouseTest, aLongOrMovedClickSelectsNothing) {
    press(middle);
    move(middle + QPointF(6, 0));
    release(middle + QPointF(6, 0));
    press(middle);
    pass(0.3);
    release(middle);
    EXPECT_EQ(selected, QStringList());
}

TEST_F(MouseTest, aClickOnTheInterfaceNeverReachesTheWorldAlsoAfterAJump) {
    move(middle);
    press({50, 50});
    release({50, 50});
    EXPECT_EQ(selected, QStringList());
    EXPECT_TRUE(handler.PointerOverUI());
}

TEST_F(MouseTest, scrollingEndsATenthOfASecondAfterTheWheel) {
    std::vector<float> deltas;
    struct Watcher : Listener {
        void note() { deltas->push_back(handler->MouseWheelDelta); }
        std::vector<float>* deltas;
        MouseInputHandler* handler;
    } watcher;
    watcher.deltas = &deltas, watcher.handler = &handler;
    handler.addObserver(MouseInputHandler::ObservableOptions::MouseWheelScrollDelta, &watcher, &Watcher::note);
    turnWheel(1);
    EXPECT_TRUE(handler.MouseWheelScrolling);
    pass(0.08);
    EXPECT_TRUE(handler.MouseWheelScrolling);
    pass(0.06);
    EXPECT_FALSE(handler.MouseWheelScrolling);
    EXPECT_THAT(deltas, ElementsAre(0.1f, 0));
}

struct TouchTest : InputHandlingTest {
    TouchTest() { play(handler); }
    TouchInputHandler handler{{}, services};
};

TEST_F(TouchTest, aFingerSelectsHoweverLongItRests) {
    touch(QEventPoint::Pressed, {middle});
    pass(2);
    touch(QEventPoint::Released, {middle});
    EXPECT_EQ(selected, QStringList({"mill"}));
}

TEST_F(TouchTest, aFingerThatMovesFarSelectsNothing) {
    touch(QEventPoint::Pressed, {middle});
    for (int i = 1; i < 5; ++i)
        touch(QEventPoint::Updated, {middle + QPointF(i * (i + 1) / 2, 0)});
    touch(QEventPoint::Released, {middle});
    EXPECT_EQ(selected, QStringList());
}

TEST_F(TouchTest, twoFingersPinchOnceTheirDistanceChanges) {
    touch(QEventPoint::Pressed, {{300, 300}, {600, 300}});
    touch(QEventPoint::Updated, {{300, 300}, {599.6, 300}});
    EXPECT_FALSE(handler.PinchingWithTwoFingers);
    touch(QEventPoint::Updated, {{300, 300}, {599.4, 300}});
    EXPECT_TRUE(handler.PinchingWithTwoFingers);
    touch(QEventPoint::Updated, {{300, 300}, {589.4, 300}});
    EXPECT_NEAR(handler.TwoFingerPinchMagnitudeDelta(), 10, 0.01);
    touch(QEventPoint::Released, {{300, 300}, {589.4, 300}});
    runFrame();
    EXPECT_FALSE(handler.PinchingWithTwoFingers);
}

struct CameraMouseTest : MouseTest {
    CameraMouseTest() { pointer_ = &pointer; }
    CameraMouseInputHandler pointer{{}, camera, handler};
};

TEST_F(CameraMouseTest, theGroundUnderTheMouseFollowsItAndGlidesOn) {
    press({640, 360});
    move({641, 360});
    EXPECT_TRUE(pointer.Dragging);
    QVector3D dragged;
    for (int x = 661; x <= 741; x += 20) {
        move({double(x), 360});
        dragged += pointer.DragTargetDelta();
    }
    release({741, 360});
    dragged += pointer.DragTargetDelta();
    const auto before = camera.rayThrough({640, 360}).meet({{0, 1, 0}, 0});
    const auto after = camera.rayThrough({741, 360}).meet({{0, 1, 0}, 0});
    EXPECT_NEAR(dragged.x(), (*after - *before).x(), 0.01);

    runFrame();
    const float glide = pointer.DragTargetDelta().x();
    EXPECT_GT(glide, 0);
    runFrame();
    EXPECT_NEAR(pointer.DragTargetDelta().x(), glide * 0.9f, 0.001);
    pass(3);
    EXPECT_TRUE(pointer.DragTargetDelta().isNull());
}

TEST_F(CameraMouseTest, aDragThatBeginsOnTheInterfaceMovesNothing) {
    move({50, 50});
    press({50, 50});
    move({60, 50});
    move({300, 300});
    EXPECT_FALSE(pointer.Dragging);
    EXPECT_TRUE(pointer.DragTargetDelta().isNull());
}

TEST_F(CameraMouseTest, theWheelForwardLeadsCloser) {
    move(middle);
    turnWheel(1);
    EXPECT_TRUE(pointer.Zooming);
    EXPECT_FLOAT_EQ(pointer.ZoomDelta(), -0.2f);
}

struct CameraTouchTest : TouchTest {
    CameraTouchTest() { pointer_ = &pointer; }
    CameraTouchInputHandler pointer{{}, camera, handler};
};

TEST_F(CameraTouchTest, fingersThatCloseLeadAway) {
    touch(QEventPoint::Pressed, {{300, 300}, {600, 300}});
    touch(QEventPoint::Updated, {{310, 300}, {600, 300}});
    EXPECT_TRUE(pointer.Zooming);
    EXPECT_NEAR(pointer.ZoomDelta(), 20, 0.01);
}

TEST_F(CameraTouchTest, aFingerLiftedWithoutALastMovementStillLetsTheWorldGlide) {
    touch(QEventPoint::Pressed, {{600, 360}});
    for (double x = 601; x < 700; x += 20)
        touch(QEventPoint::Updated, {{x, 360}});
    touch(QEventPoint::Released, {{681, 360}});
    runFrame();
    EXPECT_GT(pointer.DragTargetDelta().x(), 0);
    runFrame();
    EXPECT_GT(pointer.DragTargetDelta().x(), 0);
}

}
}
