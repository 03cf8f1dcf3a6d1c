#include "engine/window/GameWindow.h"
#include "engine/scene/Stage.h"

#include <QCoreApplication>
#include <QMouseEvent>
#include <QQmlComponent>
#include <gtest/gtest.h>

#include <memory>

namespace Quillmere {
namespace {

/// A real clock that the test can also set forward.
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
        pass();
    }

    struct Passed {
        double pictures;     ///< a second
        double gameTime;     ///< for each second of real time
        double animatedTime; ///< seconds of Qt's animations for each second of real time
    };
    Passed pass() {
        const int before = pictures;
        const double gameTime = frames.time().sinceStart, place = moving->x();
        QElapsedTimer time;
        time.start();
        while (time.elapsed() < 2000 || pictures < before + 20)
            QCoreApplication::processEvents(QEventLoop::AllEvents, 2);
        const double real = double(time.elapsed()) / 1000;
        return {(pictures - before) / real, (frames.time().sinceStart - gameTime) / real,
                (moving->x() - place) / 1000 / real};
    }
    /// A busy machine delays pictures, but draws none too early. So this repeats until they come at the expected rate.
    Passed passAtRate(double rate) {
        Passed passed = pass();
        for (int tries = 0; tries < 10 && passed.pictures < rate; ++tries)
            passed = pass();
        return passed;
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

TEST_F(GameWindowTest, drawsFewPicturesAfterAMinuteWithoutTouch) {
    const Passed awake = passAtRate(20);
    clock.leapt = 60;
    const Passed resting = passAtRate(8);
    touch();
    const Passed touched = passAtRate(20);
    EXPECT_GE(awake.pictures, 20);
    EXPECT_NEAR(resting.pictures, 10, 2);
    EXPECT_GE(touched.pictures, 20);
    for (const Passed& passed : {awake, resting, touched}) {
        EXPECT_NEAR(passed.gameTime, 1, 0.1);
        // On a screen without a refresh rate Qt's animations run unevenly at first.
        EXPECT_NEAR(passed.animatedTime, 1, 0.35);
    }
}

}
}
