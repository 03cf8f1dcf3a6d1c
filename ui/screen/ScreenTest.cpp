/*
 * Exercises the screen services from plain calculations up to QML looks. The checker, the scale
 * and the repository are called directly, with sizes and densities set by hand. The looks are
 * built from QML text on a Stage, get their services from a Container, and advance only when the
 * test runs the frames on a manual clock. Expectations before and after such a run therefore tell
 * apart what happens at injection and what happens per frame.
 */
#include "engine/container/Container.h"
#include "engine/device/Device.h"
#include "engine/input/Input.h"
#include "engine/scene/Stage.h"
#include "engine/storage/Folder.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/ManualClock.h"
#include "engine/testing/TemporaryFolder.h"
#include "ui/screen/OrientationStateCanvasScaleAdjuster.h"
#include "ui/screen/OrientationStateChecker.h"
#include "ui/screen/ScreenInstaller.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "ui/screen/SwipeDetector.h"

#include <QPointingDevice>
#include <QWindow>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

using Adjuster = OrientationStateCanvasScaleAdjuster;

// The diagonal of 608 by 1080 at 160 dots per inch is about 7.7 inches, below the threshold of
// 9.5; that of 1400 by 1400 is about 12.4.
TEST(OrientationStateCheckerTest, knowsTheScreenFromTheStartAndTellsItsChangesOnce) {
    Screen screen;
    screen.set({608, 1080}, 160);
    OrientationStateChecker checker(screen, {});
    EXPECT_EQ(checker.CurrentOrientation(), Orientation::Portrait);
    EXPECT_FALSE(checker.IsTabletSize());

    int turns = 0, sizes = 0;
    // Subscribed after construction, so the events that the constructor's own check raises are not
    // counted.
    const auto turned = checker.OnDeviceOrientationChange.subscribe([&] { ++turns; });
    const auto resized = checker.OnDeviceSizeChange.subscribe([&] { ++sizes; });
    // Turning the screen swaps the sides but keeps the diagonal, so only the orientation event may
    // come.
    screen.set({1080, 608}, 160);
    EXPECT_EQ(checker.CurrentOrientation(), Orientation::Landscape);
    EXPECT_EQ(sizes, 0);
    // A square counts as portrait, which makes this the second turn as well as the only change of
    // size.
    screen.set({1400, 1400}, 160);
    EXPECT_EQ(checker.CurrentOrientation(), Orientation::Portrait);
    EXPECT_TRUE(checker.IsTabletSize());
    EXPECT_EQ(turns, 2);
    EXPECT_EQ(sizes, 1);
}

TEST(CanvasScaleTest, theMatchDecidesBetweenWidthAndHeight) {
    const auto factor = [](QSizeF screen, double match) {
        return Adjuster::factorFor(screen, {.PortraitMatch = 1,
                                            .PortaitTargetResolution = {600, 1200},
                                            .LandscapeMatch = match,
                                            .LandscapeTargetResolution = {1000, 2400}});
    };
    // The width is 4 times its target and the height equals its target. The room limit, 2400 / 514
    // = 4.67, is high enough not to interfere.
    EXPECT_DOUBLE_EQ(factor({4000, 2400}, 0), 4);
    EXPECT_DOUBLE_EQ(factor({4000, 2400}, 1), 1);
    EXPECT_DOUBLE_EQ(factor({4000, 2400}, 0.5), 2);
    // A square takes the portrait settings, so the match passed here has no influence: 900 / 1200
    // = 0.75.
    EXPECT_DOUBLE_EQ(factor({900, 900}, 0), 0.75);
    EXPECT_DOUBLE_EQ(factor({}, 0), 1);
}

TEST(CanvasScaleTest, everyWindowKeepsTextReadableAndRoomForTheLooks) {
    for (const QSizeF window : {QSizeF(360, 640), QSizeF(640, 360), QSizeF(400, 1000), QSizeF(2560, 1440)}) {
        const double factor = Adjuster::factorFor(window, {});
        // The smallest factor gives 16 * 0.7 = 11.2 pixels; the narrowest window here, 360, just
        // allows it with 360 / 514 = 0.7004.
        EXPECT_GE(16 * factor, 11) << window.width();
        // Slightly less than 514, to tolerate rounding in the division.
        EXPECT_GE(std::min(window.width(), window.height()) / factor, 513.9) << window.width();
    }
}

TEST(CanvasScaleTest, phoneTabletAndDesktopEachHaveTheirSettings) {
    TemporaryFolder folder;
    const DataFolder data(folder.path(""));
    Preferences preferences(data);
    const auto factorOn = [&](bool isHandheld, double dotsPerInch) {
        Device device(preferences);
        device.isHandheld = isHandheld;
        Screen screen;
        screen.set({1280, 720}, dotsPerInch);
        Container base;
        // The device and the measured screen go in first, because installScreen reads both at once
        // to choose the settings.
        base.instance(device);
        base.instance(screen);
        installScreen(base);
        return Adjuster::factorFor(screen.size(), base.get<Adjuster::Settings>());
    };
    // About 6.1 inches, a phone: only the height counts, 720 / 514 = 1.4.
    EXPECT_NEAR(factorOn(true, 240), 1.4, 0.01);
    // About 10.5 inches, a tablet: (1280 / 1200)^0.34 * (720 / 750)^0.66 = 0.995.
    EXPECT_NEAR(factorOn(true, 140), 0.995, 0.002);
    EXPECT_DOUBLE_EQ(factorOn(false, 240), 1);
}

TEST(ScreenPositionsRepositoryTest, theLastPositionOfAKeyHoldsAndAMissingOneIsAnError) {
    ScreenPositionsRepository positions;
    positions.AddPosition("Farm", {1, 2}, {3, 4, 5});
    // Adding replaces the whole entry, so the world position left out here falls back to zero
    // instead of keeping 3, 4, 5.
    positions.AddPosition("Farm", {6, 7});
    EXPECT_EQ(positions.GetPosition("Farm").ScreenPosition, QVector2D(6, 7));
    EXPECT_EQ(positions.GetPosition("Farm").WorldPosition, QVector3D());
    positions.RemovePosition("Farm");
    // Removing a key that is already gone must do nothing.
    positions.RemovePosition("Farm");
    EXPECT_FALSE(positions.HasKey("Farm"));
    try {
        positions.GetPosition("Farm");
        FAIL();
    } catch (const std::exception& error) {
        EXPECT_STREQ(error.what(), "There is no position for key Farm");
    }
}

struct PositionedLooksTest : testing::Test {
    PositionedLooksTest() { container.instance(positions), container.instance(stage); }

    QObject& make(const char* look) {
        auto* component = new QQmlComponent(&stage, &stage);
        component->setData(look, {});
        return stage.make(component, container, {});
    }

    // Members are built in this order: the frames need the clock, and the stage needs the frames.
    ManualClock clock;
    Frames frames{clock};
    Container container;
    ScreenPositionsRepository positions;
    Stage stage{frames};
};

TEST_F(PositionedLooksTest, followsWhatItPointsAtAcrossScaledInterfaces) {
    QObject& object =
        make("import QtQuick\n import Fernhallow\n Item { property alias finger: finger\n"
             "Item { x: 100; y: 50; width: 20; height: 10; ScreenPositionSetter { key: "
             "ScreenPositionKey.TownMoneyAmountIcon } }\n"
             "Item { scale: 2; transformOrigin: Item.TopLeft; Item { id: finger; x: 7; width: 8; height: 8\n"
             "OverlayUIToScreenPosition { key: 'TownMoneyAmountIcon'; offset: '1,0' }\n"
             "OverlayUIToScreenPosition { key: 'Nowhere' } } } }");
    auto* finger = object.property("finger").value<QQuickItem*>();
    // Injection alone does not move the finger; only a late frame does.
    EXPECT_EQ(finger->position(), QPointF(7, 0));
    frames.run(0.02);
    // The target's middle is (110, 55) in the scene. The parent's scale of 2 halves it to (55,
    // 27.5), the offset adds 1 to x, and half the finger's size of 8 is taken off: (52, 23.5). The
    // second overlay, with an unknown key, must not disturb this.
    EXPECT_EQ(finger->position(), QPointF(110 / 2. + 1 - 4, 55 / 2. - 4));
}

TEST_F(PositionedLooksTest, onlyATemporaryPositionGoesWithItsItem) {
    QObject& object =
        make("import QtQuick\n import Fernhallow\n Item {\n"
             "Item { ScreenPositionSetter { key: ScreenPositionKey.PopupMoneyIcon } }\n"
             "Item { ScreenPositionSetter { key: ScreenPositionKey.TownMoneyAmountIcon; temporary: true } } }");
    // No frame has run yet, so this also shows that the setter registers during Construct.
    EXPECT_TRUE(positions.HasKey("TownMoneyAmountIcon"));
    delete &object;
    EXPECT_FALSE(positions.HasKey("TownMoneyAmountIcon"));
    EXPECT_TRUE(positions.HasKey("PopupMoneyIcon"));
}

TEST(SwipeDetectorTest, tellsTheMainDirectionOfALongSwipe) {
    ManualClock clock;
    Frames frames(clock);
    Container container;
    Stage stage(frames);
    Screen screen;
    Input input(frames, stage.root());
    QWindow window;
    input.follow(window);
    // Sets the least length of a swipe: 0.15 * 1080 = 162 pixels, for both axes.
    screen.set({1080, 1920}, 96);
    container.instance(screen);
    container.instance(input);
    auto* look = new QQmlComponent(&stage, &stage);
    look->setData("import QtQuick\n import Fernhallow\n Item { SwipeDetector {} }", {});
    auto& detector = *findOn<SwipeDetector>(&stage.make(look, container, {}));
    std::vector<SwipeDetector::SwipeDirection> swipes;
    QObject::connect(&detector, &SwipeDetector::swipe, [&](auto direction) { swipes.push_back(direction); });

    const auto swipe = [&](QPointF way) {
        // Each state gets a frame of its own, so the detector sees the touch begin before it sees
        // it end.
        for (auto state : {QEventPoint::Pressed, QEventPoint::Released}) {
            const QPointF at = state == QEventPoint::Pressed ? QPointF(500, 500) : QPointF(500, 500) + way;
            QTouchEvent event(QEvent::TouchUpdate, QPointingDevice::primaryPointingDevice(), {},
                              {QEventPoint(1, state, at, at)});
            QCoreApplication::sendEvent(&window, &event);
            frames.run(0.02);
        }
    };
    // 160 is too short and 170 enough. In the third the upright part, 200, outweighs 170, and a
    // negative y leads up. The last passes the limit with 163 by one pixel.
    swipe({160, 0}), swipe({170, 0}), swipe({170, -200}), swipe({-100, 163});
    EXPECT_EQ(swipes, (std::vector{SwipeDetector::RIGHT, SwipeDetector::UP, SwipeDetector::DOWN}));
}

}
}
