#include "engine/frame/Frames.h"
#include "engine/input/Input.h"
#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "ui/screen/SwipeDetector.h"
#include "world/camera/CameraMouseInputHandler.h"
#include "world/camera/CameraTouchInputHandler.h"
#include "world/input/InputHandler.h"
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
                      "MouseArea { objectName: 'panel'; width: 100; height: 100 } }",
                      {});
        stage.make(look, container, {});
        pointer.addObserver(InputHandler::ObservableOptions::ObjectSelected, this, &InputHandlingTest::noteSelected);
    }

    void runFrame() {
        frames.beforeDrawing(secondsOfFrame);
        mouse.FixedTick();
        touch.Tick();
        mouse.Tick();
        camera.Tick();
        touch.LateTick();
        mouse.LateTick();
        frames.afterDrawing();
    }
    void noteSelected() { selected << pointer.SelectedSceneObject()->objectName(); }

    void pass(double seconds) {
        for (int frame = 0; frame < seconds / 0.02 - 0.5; ++frame)
            runFrame();
    }

    void send(QEvent&& event) { QCoreApplication::sendEvent(&window, &event); }
    void sendMouse(QEvent::Type type, QPointF at) {
        send(QMouseEvent(type, at, at, Qt::LeftButton, Qt::LeftButton, {}));
    }
    void press(QPointF at) { sendMouse(QEvent::MouseButtonPress, at), runFrame(); }
    void move(QPointF at) { sendMouse(QEvent::MouseMove, at), runFrame(); }
    void release(QPointF at) { sendMouse(QEvent::MouseButtonRelease, at), runFrame(); }
    void turnWheel(int notches) {
        send(QWheelEvent({}, {}, {}, {0, 120 * notches}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false));
        runFrame();
    }

    void sendFingers(QEventPoint::State state, const std::vector<QPointF>& fingers) {
        QList<QEventPoint> points;
        for (const QPointF& at : fingers)
            points << QEventPoint(int(points.size()), state, at, at);
        send(QTouchEvent(QEvent::TouchUpdate, QPointingDevice::primaryPointingDevice(), {}, points));
    }
    void fingers(QEventPoint::State state, const std::vector<QPointF>& fingers) {
        sendFingers(state, fingers);
        runFrame();
    }

    static constexpr QPointF middle{640, 350};

    ManualClock clock;
    Frames frames{clock};
    Container container;
    Colliders colliders;
    Stage stage{frames};
    Camera eye;
    QWindow window;
    Input input{frames, stage.root()};
    ScreenPositionsRepository positions;
    InputHandler pointer{{}, frames, input, eye, colliders, positions};
    MouseInputHandler mouse{{}, input, pointer};
    TouchInputHandler touch{{}, input, pointer};
    CameraPointerInputHandler camera{{}, eye};
    CameraMouseInputHandler cameraMouse{{}, mouse, camera};
    CameraTouchInputHandler cameraTouch{{}, touch, camera};

    double secondsOfFrame = 0.02;
    QStringList selected;
};

TEST_F(InputHandlingTest, aShortClickSelectsWhatLiesUnderIt) {
    move(middle);
    press(middle);
    move(middle + QPointF(4, 0));
    release(middle + QPointF(4, 0));
    for (const double pause : {0.1, 0.5, 0.}) {
        press({900, 500});
        release({900, 500});
        pass(pause);
    }
    EXPECT_EQ(selected, QStringList({"mill", "ground", "ground"}));
    EXPECT_EQ(positions.GetPosition("SinglePointerPosition").ScreenPosition, QVector2D(900, 500));
}

TEST_F(InputHandlingTest, aClickCountsHoweverSlowlyTheGameDraws) {
    press(middle);
    secondsOfFrame = 0.8;
    sendMouse(QEvent::MouseButtonRelease, middle);
    move({900, 500}); // within the frame of the release
    EXPECT_EQ(selected, QStringList({"mill"}));

    sendMouse(QEvent::MouseButtonPress, middle);
    sendMouse(QEvent::MouseButtonRelease, middle);
    press({900, 500}); // within the frame of the whole former click
    release({900, 500});
    EXPECT_EQ(selected, QStringList({"mill", "ground"}));
}

TEST_F(InputHandlingTest, aLongOrMovedClickSelectsNothing) {
    press(middle);
    move(middle + QPointF(6, 0));
    release(middle + QPointF(6, 0));
    press(middle);
    pass(0.3);
    release(middle);
    EXPECT_EQ(selected, QStringList());
}

TEST_F(InputHandlingTest, aClickOnTheInterfaceNeverReachesTheWorldAlsoAfterAJump) {
    move(middle);
    press({50, 50});
    release({50, 50});
    EXPECT_EQ(selected, QStringList());
    EXPECT_TRUE(pointer.PointerOverUI());
}

TEST_F(InputHandlingTest, scrollingEndsATenthOfASecondAfterTheWheel) {
    std::vector<float> deltas;
    struct Watcher : Listener {
        void note() { deltas->push_back(handler->MouseWheelDelta); }
        std::vector<float>* deltas;
        MouseInputHandler* handler;
    } watcher;
    watcher.deltas = &deltas, watcher.handler = &mouse;
    mouse.MouseWheelDelta.observe(&watcher, &Watcher::note);
    turnWheel(1);
    EXPECT_TRUE(mouse.MouseWheelScrolling);
    pass(0.08);
    EXPECT_TRUE(mouse.MouseWheelScrolling);
    pass(0.06);
    EXPECT_FALSE(mouse.MouseWheelScrolling);
    EXPECT_THAT(deltas, ElementsAre(0.1f, 0));
}

TEST_F(InputHandlingTest, aTapSelectsNothingWhenAPanelAppearsUnderItBeforeTheRelease) {
    auto& panel = *stage.root().findChild<QQuickItem*>("panel");
    for (const bool byTouch : {true, false}) {
        panel.setPosition({0, 0});
        byTouch ? fingers(QEventPoint::Pressed, {middle}) : press(middle);
        panel.setPosition(middle - QPointF(50, 50));
        byTouch ? fingers(QEventPoint::Released, {middle}) : release(middle);
    }
    EXPECT_EQ(selected, QStringList());
}

TEST_F(InputHandlingTest, aFingerSelectsHoweverLongItRests) {
    fingers(QEventPoint::Pressed, {middle});
    pass(2);
    fingers(QEventPoint::Released, {middle});
    EXPECT_EQ(selected, QStringList({"mill"}));
}

TEST_F(InputHandlingTest, aFingerThatMovesFarSelectsNothing) {
    fingers(QEventPoint::Pressed, {middle});
    for (int i = 1; i < 5; ++i)
        fingers(QEventPoint::Updated, {middle + QPointF(i * (i + 1) / 2, 0)});
    fingers(QEventPoint::Released, {middle});
    EXPECT_EQ(selected, QStringList());
}

TEST_F(InputHandlingTest, aSlowEvenSwipeSelectsNothing) {
    fingers(QEventPoint::Pressed, {middle});
    for (int i = 1; i < 9; ++i)
        fingers(QEventPoint::Updated, {middle + QPointF(i, 0)});
    fingers(QEventPoint::Released, {middle + QPointF(8, 0)});
    EXPECT_EQ(selected, QStringList());
}

TEST_F(InputHandlingTest, aSwipeThatIsOverWithinOneFrameSelectsNothing) {
    for (const QPointF& start : {middle - QPointF(200, 0), middle - QPointF(10, 0)}) {
        sendFingers(QEventPoint::Pressed, {start});
        sendFingers(QEventPoint::Updated, {middle});
        fingers(QEventPoint::Released, {middle});
        runFrame();

        sendMouse(QEvent::MouseButtonPress, start);
        sendMouse(QEvent::MouseMove, middle);
        release(middle);
    }
    EXPECT_EQ(selected, QStringList());
}

TEST_F(InputHandlingTest, fingersThatPinchedSelectNothingWhenTheyAreLifted) {
    fingers(QEventPoint::Pressed, {middle});
    fingers(QEventPoint::Pressed, {middle, middle + QPointF(100, 0)});
    fingers(QEventPoint::Released, {middle + QPointF(0, 0), middle + QPointF(100, 0)});
    EXPECT_EQ(selected, QStringList());

    const QPointF aside = middle - QPointF(100, 0);
    fingers(QEventPoint::Pressed, {middle});
    fingers(QEventPoint::Pressed, {middle, middle + QPointF(100, 0)});
    fingers(QEventPoint::Updated, {aside, middle});
    fingers(QEventPoint::Released, {aside});
    fingers(QEventPoint::Released, {aside, middle});
    EXPECT_EQ(selected, QStringList()) << "lifted one after the other";
}

TEST_F(InputHandlingTest, mouseAndFingersTakeTurns) {
    for (int turn = 0; turn < 2; ++turn) {
        press(middle), release(middle), pass(0.5);
        fingers(QEventPoint::Pressed, {middle}), fingers(QEventPoint::Released, {middle}), pass(0.5);
        EXPECT_EQ(selected.size(), 2 * turn + 2);
        press(middle), move({700, 350});
        EXPECT_TRUE(camera.Dragging);
        release({700, 350});
        fingers(QEventPoint::Pressed, {middle}), fingers(QEventPoint::Updated, {{700, 350}});
        EXPECT_TRUE(camera.Dragging);
        fingers(QEventPoint::Released, {{700, 350}}), runFrame();
        EXPECT_FALSE(camera.Dragging);
        fingers(QEventPoint::Pressed, {{200, 350}}), fingers(QEventPoint::Updated, {{220, 350}}), runFrame();
        EXPECT_LT(camera.DragTargetDelta().length(), 9) << "the next finger begins elsewhere";
        fingers(QEventPoint::Released, {{220, 350}}), runFrame();
    }
}

TEST_F(InputHandlingTest, twoFingersPinchOnceTheirDistanceChanges) {
    fingers(QEventPoint::Pressed, {{300, 300}, {600, 300}});
    fingers(QEventPoint::Updated, {{300, 300}, {599.6, 300}});
    EXPECT_FALSE(touch.PinchingWithTwoFingers);
    fingers(QEventPoint::Updated, {{300, 300}, {599.4, 300}});
    EXPECT_TRUE(touch.PinchingWithTwoFingers);
    fingers(QEventPoint::Updated, {{300, 300}, {589.4, 300}});
    EXPECT_NEAR(touch.TwoFingerPinchMagnitudeDelta(), 10, 0.01);
    fingers(QEventPoint::Released, {{300, 300}, {589.4, 300}});
    runFrame();
    EXPECT_FALSE(touch.PinchingWithTwoFingers);
}

TEST_F(InputHandlingTest, theGroundUnderTheMouseFollowsItAndGlidesOn) {
    press({640, 360});
    move({641, 360});
    EXPECT_TRUE(camera.Dragging);
    QVector3D dragged;
    for (int x = 661; x <= 741; x += 20) {
        move({double(x), 360});
        dragged += camera.DragTargetDelta();
    }
    release({741, 360});
    dragged += camera.DragTargetDelta();
    const auto before = eye.rayThrough({640, 360}).meet({{0, 1, 0}, 0});
    const auto after = eye.rayThrough({741, 360}).meet({{0, 1, 0}, 0});
    EXPECT_NEAR(dragged.x(), (*after - *before).x(), 0.01);

    runFrame();
    const float glide = camera.DragTargetDelta().x();
    EXPECT_GT(glide, 0);
    runFrame();
    EXPECT_NEAR(camera.DragTargetDelta().x(), glide * 0.9f, 0.001);
    pass(3);
    EXPECT_TRUE(camera.DragTargetDelta().isNull());
}

TEST_F(InputHandlingTest, aDragThatBeginsOnTheInterfaceMovesNothing) {
    const auto expectRest = [&] {
        EXPECT_FALSE(camera.Dragging);
        EXPECT_TRUE(camera.DragTargetDelta().isNull());
    };
    for (const QPointF first : {QPointF(60, 50), QPointF(300, 250)}) {
        press({50, 50}), move(first), move({300, 300});
        expectRest();
        release({300, 300});
        fingers(QEventPoint::Pressed, {{50, 50}}), fingers(QEventPoint::Updated, {first});
        fingers(QEventPoint::Updated, {{300, 300}});
        expectRest();
        fingers(QEventPoint::Released, {{300, 300}}), runFrame();
    }
    fingers(QEventPoint::Pressed, {{50, 50}, {600, 300}});
    fingers(QEventPoint::Updated, {{250, 300}, {600, 300}});
    EXPECT_FALSE(camera.Zooming);
}

TEST_F(InputHandlingTest, onlyASwipeToTheRightFromTheEdgeLeavesTheWorldAlone) {
    Screen screen;
    screen.set({1280, 720}, 96);
    container.instance(screen);
    container.instance(input);
    auto* look = new QQmlComponent(&stage, &stage);
    look->setData("import QtQuick\n import Fernhallow\n Item { SwipeDetector { edge: 0.06 } }", {});
    int swipes = 0;
    QObject::connect(findOn<SwipeDetector>(&stage.make(look, container, {})), &SwipeDetector::swipe, [&] { ++swipes; });
    struct Case {
        QPointF from, way;
        bool opens;
    };
    for (const auto& [from, way, opens] : {Case{{20, 300}, {300, 60}, true},
                                           {{20, 300}, {30, 300}, false},
                                           {{60, 300}, {-55, 20}, false},
                                           {{20, 300}, {60, -300}, false},
                                           {{200, 300}, {300, 60}, false}}) {
        swipes = 0;
        QVector3D dragged;
        fingers(QEventPoint::Pressed, {from});
        for (int step = 1; step <= 20; ++step) {
            fingers(QEventPoint::Updated, {from + way * step / 20});
            dragged += camera.DragTargetDelta();
        }
        fingers(QEventPoint::Released, {from + way});
        runFrame();
        EXPECT_EQ(swipes, int(opens)) << way.x();
        EXPECT_EQ(dragged.isNull(), opens) << way.x();
        pass(3);
    }
    fingers(QEventPoint::Pressed, {{20, 300}});
    fingers(QEventPoint::Pressed, {{20, 300}, {600, 300}});
    fingers(QEventPoint::Updated, {{20, 300}, {500, 300}});
    EXPECT_TRUE(camera.Zooming) << "two fingers zoom, also if one of them is at the edge";
}

TEST_F(InputHandlingTest, theWheelForwardLeadsCloser) {
    move(middle);
    turnWheel(1);
    EXPECT_TRUE(camera.Zooming);
    EXPECT_FLOAT_EQ(camera.ZoomDelta(), -0.2f);
}

TEST_F(InputHandlingTest, fingersThatCloseLeadAway) {
    fingers(QEventPoint::Pressed, {{300, 300}, {600, 300}});
    fingers(QEventPoint::Updated, {{310, 300}, {600, 300}});
    EXPECT_TRUE(camera.Zooming);
    EXPECT_NEAR(camera.ZoomDelta(), 20, 0.01);
}

TEST_F(InputHandlingTest, aFingerLiftedWithoutALastMovementStillLetsTheWorldGlide) {
    fingers(QEventPoint::Pressed, {{600, 360}});
    for (double x = 601; x < 700; x += 20)
        fingers(QEventPoint::Updated, {{x, 360}});
    fingers(QEventPoint::Released, {{681, 360}});
    runFrame();
    EXPECT_GT(camera.DragTargetDelta().x(), 0);
    runFrame();
    EXPECT_GT(camera.DragTargetDelta().x(), 0);
}

}
}
