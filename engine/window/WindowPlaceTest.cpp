#include "engine/window/WindowPlace.h"

#include "engine/storage/Preferences.h"
#include "engine/testing/TemporaryFolder.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QScreen>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

struct WindowPlaceTest : testing::Test {
    /// Opens the window, lets the player do something with it, and says how it was before.
    QRect open(const std::function<void(QWindow&)>& play) {
        QWindow window;
        WindowPlace place(window, preferences);
        place.show();
        pass(300);
        const QRect before = window.geometry();
        play(window);
        pass(1500);
        return before;
    }
    static void pass(int milliseconds) {
        QElapsedTimer time;
        for (time.start(); !time.hasExpired(milliseconds);)
            QCoreApplication::processEvents(QEventLoop::AllEvents, 20);
    }

    TemporaryFolder folder;
    Preferences preferences{folder};
};

TEST_F(WindowPlaceTest, aWindowOpensAsItWasLeft) {
    const QRect left(150, 120, 700, 500);
    EXPECT_EQ(open([&](QWindow& window) { window.setGeometry(left); }).size(), QSize(1280, 720));
    EXPECT_EQ(open([](QWindow&) {}), left);
}

TEST_F(WindowPlaceTest, aWindowThatFilledTheScreenDoesSoAgain) {
    preferences.write("WINDOW", "150 120 700 500 6");
    QWindow window;
    WindowPlace(window, preferences).show();
    EXPECT_EQ(window.windowStates(), Qt::WindowMaximized | Qt::WindowFullScreen);
}

TEST_F(WindowPlaceTest, aSmallerScreenDoesNotChangeWhatIsRemembered) {
    const QSize screen = QGuiApplication::primaryScreen()->size(), left = 1.2 * screen;
    const QString stored = QStringLiteral("40 30 %1 %2 0").arg(left.width()).arg(left.height());
    preferences.write("WINDOW", stored);
    const QRect cut = open([](QWindow&) {});
    EXPECT_TRUE(QRect({}, screen).contains(cut));
    EXPECT_EQ(preferences.read("WINDOW"), stored);
}

TEST_F(WindowPlaceTest, aWindowOnALostScreenComesBack) {
    preferences.write("WINDOW", "9000 9000 700 5000 0");
    const QRect place = open([](QWindow&) {});
    EXPECT_EQ(place.width(), 700);
    EXPECT_LT(place.height(), 2000);
    EXPECT_LT(place.x(), 2000);
}

}
}
