#include "engine/scene/SceneTree.h"
#include "engine/scene/Stage.h"
#include "engine/testing/HeapInUse.h"
#include "engine/window/GameWindow.h"

#include <QEventLoop>

#include <cmath>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// Screens with worlds that come and go over another one, as the wonder does over a town.
struct WorldTest : testing::Test {
    WorldTest() {
        look.setData(
            "import QtQuick\nimport QtQuick3D\nimport Fernhallow\n"
            "Item { id: screen; anchors.fill: parent; property int solids: 1; property bool covered\n"
            "Loader { anchors.fill: parent; active: screen.visible; sourceComponent: World {\n"
            "covered: screen.covered; Repeater3D {\n"
            "model: screen.solids; Solid { parts: Repeated { count: 1000; step: '0.1,0,0'; Ball {} } } } } } }",
            {});
        window.resize(320, 240);
        window.show();
        stage.make(&look, container, {});
    }
    void watch(int pictures) {
        for (int i = 0; i < pictures; ++i) {
            QEventLoop loop;
            QObject::connect(&window, &QQuickWindow::frameSwapped, &loop, &QEventLoop::quit, Qt::QueuedConnection);
            loop.exec();
        }
    }
    /// Other numbers of solids take other addresses, so that none inherits the buffer of an earlier one.
    QObject& open(int visit) { return stage.make(&look, container, {.properties = {{"solids", 1 + visit * 7 % 10}}}); }
    /// Every other screen is only hidden, and its world dropped by the Loader.
    void leave(QObject& screen, int visit) { visit % 2 ? setShown(screen, false) : frames.destroy(&screen); }

    SystemClock clock;
    Frames frames{clock};
    Stage stage{frames};
    Container container;
    GameWindow window{frames, stage.root()};
    QQmlComponent look{&stage};
};

TEST_F(WorldTest, leavesNoBuffersBehindWhenItGoesBeforeAnother) {
    // Mesa's software renderer keeps up to 16 MB of the last frames, so the least of some values counts. The buffers of
    // ten worlds take 45 MB.
    const auto leastInUse = [&] {
        double least = INFINITY;
        for (int visit = 0; visit < 10; ++visit) {
            QObject& screen = open(visit);
            watch(4);
            leave(screen, visit);
            for (int picture = 0; picture < 12; ++picture) {
                watch(1);
                least = std::min(least, megabytesInUse());
            }
        }
        return least;
    };
    const double before = leastInUse();
    EXPECT_LT(leastInUse(), before + 25);
}

TEST_F(WorldTest, finishesItsPictureBeforeItsViewGoes) {
    std::atomic<bool> isDrawing = false;
    const auto on = [&](auto signal, bool begins) {
        QObject::connect(
            &window, signal, &window, [&isDrawing, begins] { isDrawing = begins; }, Qt::DirectConnection);
    };
    on(&QQuickWindow::beforeRendering, true);
    on(&QQuickWindow::frameSwapped, false);
    int destroyed = 0, spoiled = 0;
    for (int visit = 0; visit < 20; ++visit) {
        QObject& screen = open(visit);
        for (QQuickItem* item : screen.findChildren<QQuickItem*>())
            if (item->inherits("QQuick3DViewport"))
                QObject::connect(item, &QObject::destroyed, [&] { ++destroyed, spoiled += isDrawing; });
        watch(2);
        leave(screen, visit);
        watch(4);
    }
    for (int wait = 0; destroyed < 20 && wait < 100; ++wait)
        watch(1);
    EXPECT_EQ(destroyed, 20);
    EXPECT_EQ(spoiled, 0);
}

TEST_F(WorldTest, isThereInTheFirstPictureAfterItWasCovered) {
    QObject& town = *stage.root().childItems().first();
    watch(4);
    const QImage whole = window.grabWindow();
    ASSERT_NE(whole.pixel(170, 120), whole.pixel(0, 0)) << "no solid is seen";
    for (int visit = 0; visit < 4; ++visit) {
        town.setProperty("covered", true);
        watch(6);
        town.setProperty("covered", false);
        EXPECT_TRUE(window.grabWindow() == whole);
        watch(6);
    }
}

}
}
