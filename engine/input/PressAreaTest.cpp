#include "engine/input/PressArea.h"

#include <QEventLoop>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QtGui/qtestsupport_gui.h>
#include <gtest/gtest.h>

/// Sends an event of the mouse through Qt, which makes double clicks of quick ones. Qt Test declares it too, but is not
/// linked.
Q_GUI_EXPORT void qt_handleMouseEvent(QWindow* window, const QPointF& local, const QPointF& global,
                                      Qt::MouseButtons state, Qt::MouseButton button, QEvent::Type type,
                                      Qt::KeyboardModifiers modifiers, int timestamp);

namespace Quillmere {
namespace {

constexpr auto Pressed = QEventPoint::Pressed;
constexpr auto Updated = QEventPoint::Updated;
constexpr auto Stationary = QEventPoint::Stationary;
constexpr auto Released = QEventPoint::Released;

/// A list with two areas side by side.
struct PressAreaTest : testing::Test {
    PressAreaTest() {
        if (!touchScreen) touchScreen = QTest::createTouchDevice();
        QQmlComponent look(&engine);
        look.setData("import QtQuick\n Flickable { width: 200; height: 300; contentHeight: 900 }", {});
        list.reset(static_cast<QQuickItem*>(look.create()));
        list->setParentItem(window.contentItem());
        window.resize(200, 300);
        window.show();
        for (PressArea* area : {&left, &right}) {
            area->setParentItem(list->property("contentItem").value<QQuickItem*>());
            area->setSize({100, 900});
            QObject::connect(area, &PressArea::clicked, [this] { ++clicks; });
            QObject::connect(area, &PressArea::tapped, [this] { ++taps; });
        }
        right.setX(100);
    }

    void touch(std::vector<std::tuple<int, QEventPoint::State, QPointF>> fingers) {
        QList<QEventPoint> points;
        for (const auto& [id, state, at] : fingers)
            points << QEventPoint(id, state, at, window.mapToGlobal(at));
        qt_handleTouchEventv2(&window, touchScreen, points);
        if (std::get<1>(fingers[0]) == Updated) waitForFrame();
    }
    void tap(QPointF at) { touch({{0, Pressed, at}}), touch({{0, Released, at}}); }
    /// Only with the next frame Qt delivers the movement of fingers.
    void waitForFrame() {
        QEventLoop loop;
        QObject::connect(&window, &QQuickWindow::afterAnimating, &loop, &QEventLoop::quit);
        window.update();
        loop.exec();
    }
    void mouse(QEvent::Type type, QPointF at) {
        const bool isHeld = type != QEvent::MouseButtonRelease;
        const Qt::MouseButton button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
        qt_handleMouseEvent(&window, at, window.mapToGlobal(at), isHeld ? Qt::LeftButton : Qt::NoButton, button, type,
                            {}, ++milliseconds);
    }

    static inline const QPointingDevice* touchScreen = nullptr;
    QQmlEngine engine;
    QQuickWindow window;
    std::unique_ptr<QQuickItem> list;
    PressArea left, right;
    int clicks = 0, taps = 0;
    int milliseconds = 0;
};

TEST_F(PressAreaTest, everyQuickTouchAndClickCounts) {
    for (int i = 0; i < 4; ++i) {
        touch({{0, Pressed, {50, 50}}});
        touch({{0, Released, {50, 50}}});
    }
    EXPECT_EQ(clicks, 4);
    for (int i = 0; i < 4; ++i) {
        mouse(QEvent::MouseButtonPress, {50, 50});
        mouse(QEvent::MouseButtonRelease, {50, 50});
    }
    EXPECT_EQ(clicks, 8);
    EXPECT_EQ(taps, 8);
}

TEST_F(PressAreaTest, everyFingerIsHeardByItselfOnOneAreaAndOnTwo) {
    for (const QPointF second : {QPointF(60, 90), QPointF(150, 90)}) {
        clicks = 0;
        touch({{0, Pressed, {50, 50}}});
        touch({{0, Stationary, {50, 50}}, {1, Pressed, second}});
        touch({{0, Released, {50, 50}}, {1, Stationary, second}});
        EXPECT_EQ(clicks, 1);
        EXPECT_TRUE(left.isPressed() || right.isPressed());
        touch({{0, Pressed, {50, 50}}, {1, Stationary, second}});
        touch({{0, Stationary, {50, 50}}, {1, Released, second}});
        touch({{0, Released, {50, 50}}});
        EXPECT_EQ(clicks, 3);
        EXPECT_FALSE(left.isPressed() || right.isPressed());
    }
}

TEST_F(PressAreaTest, aListTakesOverADrag) {
    for (const bool byTouch : {true, false}) {
        const double before = list->property("contentY").toDouble();
        byTouch ? touch({{0, Pressed, {50, 250}}}) : mouse(QEvent::MouseButtonPress, {50, 250});
        for (double y = 240; y > 100; y -= 10)
            byTouch ? touch({{0, Updated, {50, y}}}) : mouse(QEvent::MouseMove, {50, y});
        EXPECT_FALSE(left.isPressed());
        EXPECT_GT(list->property("contentY").toDouble(), before + 50);
        byTouch ? touch({{0, Released, {50, 100}}}) : mouse(QEvent::MouseButtonRelease, {50, 100});
        EXPECT_EQ(clicks, 0);
    }
}

TEST_F(PressAreaTest, aSwipeIsNoTapAndALongOneNoClick) {
    list->setProperty("interactive", false);
    touch({{0, Pressed, {50, 50}}});
    touch({{0, Updated, {50, 90}}});
    touch({{0, Released, {50, 50}}});
    EXPECT_EQ(clicks, 1);
    touch({{0, Pressed, {50, 50}}});
    touch({{0, Released, {50, 110}}});
    EXPECT_EQ(clicks, 1);
    EXPECT_EQ(taps, 0);
}

TEST_F(PressAreaTest, theSecondTouchOfADoubleTapDoesNothingToWhatHasAppearedThere) {
    tap({95, 50});
    left.setVisible(false);
    right.setX(0);
    tap({95, 50});
    EXPECT_EQ(clicks, 1);
    tap({95, 50});
    EXPECT_EQ(clicks, 2);
    // For a row of buttons that come under the finger one after the other.
    right.setVisible(false);
    left.setVisible(true);
    left.setProperty("takesDoubleTap", true);
    tap({95, 50});
    EXPECT_EQ(clicks, 3);
}

TEST_F(PressAreaTest, aHitCountsRightAfterAMiss) {
    PressArea sheet; // takes the presses beside the others, and does nothing
    sheet.setParentItem(left.parentItem());
    sheet.setSize({200, 900});
    sheet.setZ(-1);
    right.setX(110);
    for (int i = 0; i < 3; ++i) {
        tap({105, 50});
        tap({115, 50});
    }
    EXPECT_EQ(clicks, 3);
}

TEST_F(PressAreaTest, aTouchThatTheSystemTakesAwayIsNoClickAndTheNextOneCounts) {
    touch({{0, Pressed, {50, 50}}});
    EXPECT_TRUE(left.isPressed());
    QTouchEvent cancel(QEvent::TouchCancel, touchScreen);
    QCoreApplication::sendEvent(&window, &cancel);
    EXPECT_FALSE(left.isPressed());
    EXPECT_EQ(clicks, 0);
    tap({50, 50});
    EXPECT_EQ(clicks, 1);
    EXPECT_FALSE(left.isPressed());
}

}
}
