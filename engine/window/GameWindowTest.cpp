#include "engine/window/GameWindow.h"
#include "engine/scene/Stage.h"

#include <QCoreApplication>
#include <QMouseEvent>
#include <QQmlComponent>
#include <gtest/gtest.h>

#include <memory>

namespace Quillmere {
namespace {

/// Time goes on by itself, and leaps when the test says so.
struct LeapingClock : SystemClock {
    double seconds() const override { return SystemClock::seconds() + leapt; }
    double leapt = 0;
};

/// A window in which something moves all the time.
struct GameWindowTest : testing::Test {
    GameWindowTest() {
        std::construct_at(&frames.pace(), clock); // its own clock never leaps
        QQmlComponent look(&stage);
        look.setData("import QtQuick\nRectangle { width: 50; height: 50; color: 'red'\n"
                     "NumberAnimation on x { from: 0; to: 100000; duration: 100000 } }",
                     {});
        moving.reset(qobject_cast<QQuickItem*>(look.create()));
        moving->setParentItem(&stage.root());
        window.resize(320, 240);
        window.show();
        QObject::connect(&window, &QQuickWindow::frameSwapped, &window, [this] { ++pictures; });
        pass(1);
    }

    struct Passed {
        double pictures;     ///< a second
        double gameTime;     ///< for each second of real time
        double animatedTime; ///< the same of what Qt animates
    };
    Passed pass(double seconds) {
        const int before = pictures;
        const double gameTime = frames.time().sinceStart, place = moving->x();
        QElapsedTimer time;
        time.start();
        while (time.elapsed() < seconds * 1000)
            QCoreApplication::processEvents(QEventLoop::AllEvents, 2);
        const double real = double(time.elapsed()) / 1000;
        return {(pictures - before) / real, (frames.time().sinceStart - gameTime) / real,
                (moving->x() - place) / 1000 / real};
    }
    void touch() {
        QMouseEvent event(QEvent::MouseMove, {9, 9}, window.mapToGlobal(QPointF(9, 9)), Qt::NoButton, {}, {});
        QCoreApplication::sendEvent(&window, &event);
    }

    LeapingClock clock;
    Frames frames{clock};
    Stage stage{frames};
    GameWindow window{frames, stage.root()};
    std::unique_ptr<QQuickItem> moving;
    std::atomic<int> pictures = 0;
};

TEST_F(GameWindowTest, drawsHalfAsOftenAfterAMinuteWithoutTouch) {
    const Passed awake = pass(1);
    if (awake.pictures < 45) GTEST_SKIP() << "This machine draws too slowly to tell.";
    clock.leapt = 60;
    const Passed resting = pass(1);
    touch();
    const Passed touched = pass(1);

    // 60 pictures a second or more, and 30
    EXPECT_LT(resting.pictures, 41);
    EXPECT_GT(awake.pictures, resting.pictures * 1.3);
    EXPECT_GT(touched.pictures, resting.pictures * 1.3);
    for (const Passed& passed : {awake, resting, touched}) {
        EXPECT_NEAR(passed.gameTime, 1, 0.1);
        // Screens without a rhythm of their own lead Qt's animations astray for a while.
        EXPECT_NEAR(passed.animatedTime, 1, 0.35);
    }
}

}
}
