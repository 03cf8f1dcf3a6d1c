#include "engine/input/Input.h"

#include "engine/frame/Frames.h"
#include "engine/testing/ManualClock.h"

#include <QCoreApplication>
#include <QMouseEvent>
#include <QPointingDevice>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <QWindow>
#include <gmock/gmock.h>

namespace Quillmere {
namespace {

using Phase = Touch::Phase;

struct InputTest : testing::Test {
    InputTest() { input.follow(window); }

    void send(QEvent&& event) { QCoreApplication::sendEvent(&window, &event); }
    void mouse(QEvent::Type type, QPointF at, Qt::MouseButton button = Qt::LeftButton) {
        send(QMouseEvent(type, at, at, button, button, {}));
    }
    void touch(QEvent::Type type, std::vector<std::tuple<int, QEventPoint::State, QPointF>> fingers) {
        QList<QEventPoint> points;
        for (const auto& [id, state, at] : fingers)
            points << QEventPoint(id, state, at, at);
        send(QTouchEvent(type, QPointingDevice::primaryPointingDevice(), {}, points));
    }
    void nextFrame() { frames.run(0.02); }

    /// "phase index x,y movement" of every finger.
    QStringList touches() {
        QStringList all;
        for (const Touch& touch : input.touches())
            all << QString("%1 %2 %3,%4 %5")
                       .arg(int(touch.phase))
                       .arg(touch.index)
                       .arg(touch.position.x())
                       .arg(touch.position.y())
                       .arg(touch.movement.length());
        return all;
    }

    ManualClock clock;
    Frames frames{clock};
    QQuickItem interface;
    QWindow window;
    Input input{frames, interface};
};

TEST_F(InputTest, aPressBelongsToTheInterfaceAlsoWhenThatIsGoneBeforeTheNextFrame) {
    QQuickItem lesson(&interface);
    lesson.setSize({100, 100});
    lesson.setAcceptedMouseButtons(Qt::LeftButton);
    mouse(QEvent::MouseButtonPress, {10, 20});
    mouse(QEvent::MouseButtonRelease, {10, 20});
    lesson.setVisible(false);
    nextFrame();
    EXPECT_TRUE(input.pressWentToInterface());

    touch(QEvent::TouchBegin, {{1, QEventPoint::Pressed, {10, 20}}});
    nextFrame();
    EXPECT_FALSE(input.pressWentToInterface());
}

TEST_F(InputTest, aClickWithinOneFrameWentDownAndUp) {
    mouse(QEvent::MouseButtonPress, {10, 20});
    mouse(QEvent::MouseButtonRelease, {12, 20});
    EXPECT_FALSE(input.mouseButtons().wentDown(Qt::LeftButton));
    nextFrame();
    EXPECT_TRUE(input.mouseButtons().wentDown(Qt::LeftButton));
    EXPECT_TRUE(input.mouseButtons().wentUp(Qt::LeftButton));
    EXPECT_FALSE(input.mouseButtons().isHeld(Qt::LeftButton));
    EXPECT_EQ(input.mousePosition(), QVector2D(12, 20));
    nextFrame();
    EXPECT_FALSE(input.mouseButtons().wentUp(Qt::LeftButton));
}

TEST_F(InputTest, theWheelCountsATenthForANotch) {
    const auto turn = [&](int angle) {
        send(QWheelEvent({}, {}, {}, {0, angle}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false));
    };
    turn(120), turn(120);
    nextFrame();
    EXPECT_FLOAT_EQ(input.wheel(), 0.2f);
    nextFrame();
    EXPECT_FLOAT_EQ(input.wheel(), 0);
}

TEST_F(InputTest, whatIsHeldIsReleasedWhenTheWindowLosesTheFocus) {
    send(QKeyEvent(QEvent::KeyPress, Qt::Key_Back, {}));
    nextFrame();
    EXPECT_TRUE(input.keys().wentDown(Qt::Key_Escape));
    send(QFocusEvent(QEvent::FocusOut));
    nextFrame();
    EXPECT_TRUE(input.keys().wentUp(Qt::Key_Escape));
}

TEST_F(InputTest, aFingerIsListedOnceMoreWhenItIsLiftedWithItsLastMovement) {
    touch(QEvent::TouchBegin, {{7, QEventPoint::Pressed, {10, 10}}});
    nextFrame();
    EXPECT_EQ(touches(), QStringList({"0 0 10,10 0"}));
    touch(QEvent::TouchUpdate, {{7, QEventPoint::Updated, {13, 14}}, {9, QEventPoint::Pressed, {50, 50}}});
    nextFrame();
    EXPECT_EQ(touches(), QStringList({"1 0 13,14 5", "0 1 50,50 0"}));
    touch(QEvent::TouchUpdate, {{7, QEventPoint::Released, {16, 18}}, {9, QEventPoint::Stationary, {50, 50}}});
    nextFrame();
    EXPECT_EQ(touches(), QStringList({"3 0 16,18 5", "2 1 50,50 0"}));
    nextFrame();
    EXPECT_EQ(touches(), QStringList({"2 1 50,50 0"}));
    touch(QEvent::TouchUpdate, {{9, QEventPoint::Stationary, {50, 50}}, {11, QEventPoint::Pressed, {90, 10}}});
    nextFrame();
    EXPECT_EQ(touches(), QStringList({"0 0 90,10 0", "2 1 50,50 0"})) << "it takes the place of the lifted one";
}

TEST_F(InputTest, aTapWithinOneFrameBeginsInItAndEndsInTheNext) {
    touch(QEvent::TouchBegin, {{1, QEventPoint::Pressed, {10, 10}}});
    touch(QEvent::TouchEnd, {{1, QEventPoint::Released, {10, 10}}});
    nextFrame();
    EXPECT_EQ(touches(), QStringList({"0 0 10,10 0"}));
    nextFrame();
    EXPECT_EQ(touches(), QStringList({"3 0 10,10 0"}));
    nextFrame();
    EXPECT_EQ(touches(), QStringList());
}

TEST_F(InputTest, noFingerStaysWhenTheSystemTakesTheTouchAway) {
    touch(QEvent::TouchBegin, {{1, QEventPoint::Pressed, {10, 10}}, {2, QEventPoint::Pressed, {20, 10}}});
    nextFrame();
    touch(QEvent::TouchCancel, {}); // Qt names no fingers then
    nextFrame();
    EXPECT_EQ(touches(), QStringList({"4 0 10,10 0", "4 1 20,10 0"}));
    nextFrame();
    EXPECT_EQ(touches(), QStringList());
}

TEST_F(InputTest, onlyWhatTakesPressesHidesTheWorld) {
    QQmlEngine engine;
    QQmlComponent look(&engine);
    look.setData("import QtQuick\n import QtQuick3D\n Item { width: 300; height: 100\n"
                 "View3D { anchors.fill: parent }\n"
                 "Rectangle { width: 50; height: 50 }\n"
                 "Item { x: 50; scale: 0.5; transformOrigin: Item.TopLeft; MouseArea { width: 100; height: 100 } }\n"
                 "Item { x: 100; width: 50; height: 50; TapHandler {} }\n"
                 "Item { x: 150; width: 50; height: 50; visible: false; MouseArea { anchors.fill: parent } } }",
                 {});
    const std::unique_ptr<QObject> item(look.create());
    static_cast<QQuickItem&>(*item).setParentItem(&interface);
    EXPECT_FALSE(input.isOverInterface({25, 25}));
    EXPECT_TRUE(input.isOverInterface({75, 25}));
    EXPECT_FALSE(input.isOverInterface({75, 75}));
    EXPECT_TRUE(input.isOverInterface({125, 25}));
    EXPECT_FALSE(input.isOverInterface({175, 25}));
}

}
}
