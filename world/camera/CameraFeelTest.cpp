#include "app/testing/TestTownScene.h"
#include "engine/world/Axes.h"
#include "world/camera/BelowCounters.h"
#include "world/camera/StandaloneZoomController.h"
#include "world/camera/TownViewCameraHandler.h"
#include "world/input/InputHandler.h"

#include <QMouseEvent>
#include <QPointingDevice>
#include <QWindow>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

constexpr double frameSeconds = 1. / 60;

/// A shipped town with the shipped settings of its camera, at 60 frames a second, on an upright screen. A panel lies in
/// its upper left corner.
struct CameraFeelTest : testing::Test, TestTownScene {
    void start(bool usesFingers) {
        byTouch = usesFingers;
        world.useShippedContent();
        begin();
        input.follow(window);
        screen.set({608, 1080}, 96);
        look.setData("import QtQuick\n import QtQuick3D\n import Fernhallow\n"
                     "Item { property alias layout: town.layout; property alias level: town.level\n"
                     "property alias settled: town.settled; property alias viewport: rig.viewport\n"
                     "View3D { TownContent { id: town } }\n"
                     "CameraRig { id: rig; viewport: '608x1080' } StandaloneZoomController {}\n"
                     "MouseArea { width: 100; height: 100 } }",
                     {});
        visit("GrasSettingTown1");
    }
    void visit(const QString& town) {
        if (view) close();
        const auto layout = world.templates.towns.Templates.at(town).LayoutTemplate.Type;
        open(world.town(qPrintable(town)), &look, {{"layout", enumName(layout)}});
        wait(0.1);
    }
    void wait(double seconds) {
        for (double time = 0; time < seconds; time += frameSeconds)
            pass(frameSeconds);
    }

    void send(QEvent&& event) { QCoreApplication::sendEvent(&window, &event); }
    void touch(QEventPoint::State state, const QList<QPointF>& fingers) {
        QList<QEventPoint> points;
        for (const QPointF& at : fingers)
            points << QEventPoint(int(points.size()), state, at, at);
        send(QTouchEvent(QEvent::TouchUpdate, QPointingDevice::primaryPointingDevice(), {}, points));
    }
    /// Sends a pointer event of a finger or the mouse.
    void point(QEventPoint::State state, QPointF at) {
        const auto type = state == QEventPoint::Pressed    ? QEvent::MouseButtonPress
                          : state == QEventPoint::Released ? QEvent::MouseButtonRelease
                                                           : QEvent::MouseMove;
        if (byTouch)
            touch(state, {at});
        else
            send(QMouseEvent(type, at, at, Qt::LeftButton, Qt::LeftButton, {}));
        pointer = at;
        pass(frameSeconds);
    }
    void drag(QPointF step, int frames) {
        point(QEventPoint::Updated, middle);
        point(QEventPoint::Pressed, middle);
        for (int frame = 0; frame < frames; ++frame)
            point(QEventPoint::Updated, pointer + step);
    }
    void letGo() { point(QEventPoint::Released, pointer); }
    void hold(Qt::Key key, double seconds) {
        send(QKeyEvent(QEvent::KeyPress, key, {}));
        wait(seconds);
        send(QKeyEvent(QEvent::KeyRelease, key, {}));
        wait(2);
    }

    ProducerViewModel& select(ProducerType type) {
        auto& building = *view->get<BuildingViewModelHandler>().GetViewModelForLocationID(type);
        view->get<InputHandler>().SelectSceneObject(building.object());
        wait(1.5);
        return building;
    }

    Camera& camera() { return view->get<Camera>(); }
    float x() { return camera().lookAtTarget().x(); }
    float distance() { return camera().localPosition().length(); }
    float slant() { return qRadiansToDegrees(std::asin(camera().localPosition().y() / distance())); }
    /// The sideways movement of the camera in each of the next frames.
    std::vector<float> steps(double seconds) {
        std::vector<float> all;
        for (double time = 0; time < seconds; time += frameSeconds) {
            const float before = x();
            pass(frameSeconds);
            all.push_back(x() - before);
        }
        return all;
    }

    static constexpr QPointF middle{304, 540};

    QWindow window;
    QQmlComponent look{&stage};
    QPointF pointer;
    bool byTouch = false;
};

struct CameraDragTest : CameraFeelTest, testing::WithParamInterface<bool> {
    CameraDragTest() { start(GetParam()); }
};

TEST_P(CameraDragTest, theGroundStaysUnderTheHand) {
    const QVector3D grabbed = *camera().rayThrough(QVector2D(middle)).meet({{0, 1, 0}, 0});
    const auto gap = [&] { return camera().screenPositionOf(grabbed)->distanceToPoint(QVector2D(pointer)); };
    drag({-8, 0}, 25);
    EXPECT_LT(gap(), 4 * 8) << "it is four frames behind at most";
    wait(0.2);
    EXPECT_LT(gap(), 10);

    letGo();
    const float resting = x();
    wait(1);
    EXPECT_FLOAT_EQ(x(), resting) << "a hand that stood still throws nothing";
}

TEST_P(CameraDragTest, aThrownTownGlidesOnAndComesToRest) {
    drag({-12, 0}, 10);
    letGo();
    const auto glide = steps(1.5);
    EXPECT_GT(glide.front(), 0.5);
    EXPECT_EQ(glide.back(), 0);
    for (std::size_t frame = 2; frame < glide.size(); ++frame) {
        EXPECT_GE(glide[frame], 0) << frame;
        EXPECT_LE(glide[frame], glide[frame - 1] + 0.001) << frame;
    }
}

TEST_P(CameraDragTest, theBorderGivesWayAndLeadsBackWithoutAJump) {
    drag({-30, 0}, 120);
    wait(0.2);
    const float pulled = x();
    letGo();
    const auto back = steps(2);
    EXPECT_NEAR(pulled - x(), 14, 2);
    EXPECT_LT(std::ranges::max(back), 0.001);
    EXPECT_GT(std::ranges::min(back), -2);
}

INSTANTIATE_TEST_SUITE_P(, CameraDragTest, testing::Bool(),
                         [](const auto& info) { return info.param ? "byTouch" : "byMouse"; });

TEST_F(CameraFeelTest, everyBuildingOfEveryTownCanBeBroughtToTheMiddle) {
    start(true);
    for (const auto& [town, described] : world.templates.towns.Templates) {
        visit(town);
        // The camera is kept within its area only after the first drag.
        drag({5, 0}, 3);
        letGo();
        wait(1);
        for (const ProducerType type : described.LayoutTemplate.ProducerTypes) {
            // A building in the front or back row is shown lower or higher, so that the other rows are visible too.
            const QPointF aside = camera().screenPositionOf(select(type).worldPosition())->toPointF() - middle;
            EXPECT_LT(std::abs(aside.x()), 110) << qPrintable(town + ' ' + enumName(type));
            EXPECT_LT(std::abs(aside.y()), 200) << qPrintable(town + ' ' + enumName(type));
        }
    }
}

TEST_F(CameraFeelTest, aNewTownShowsWhereToBeginAndAKnownOneWhereItWasLeft) {
    start(true);
    visit("GrasSettingTown2");
    wait(2);
    const QVector2D plot = positions.GetPosition("Woodcutter").ScreenPosition;
    EXPECT_LT(plot.distanceToPoint(QVector2D(middle)), 220);

    drag({20, 0}, 10);
    letGo();
    wait(2);
    view->get<TownViewCameraHandler>().ZoomTo(0.7f, 0, QEasingCurve::Linear);
    const float left = x(), height = distance();
    visit("GrasSettingTown2");
    wait(2);
    EXPECT_NEAR(x(), left, 0.01);
    EXPECT_NEAR(distance(), height, 0.1);
}

/// The lessons hold the town in place, and so do the gates of a new player.
TEST_F(CameraFeelTest, standsStillAsLongAsTheTutorialWantsIt) {
    start(true);
    const auto moves = [this] {
        visit("GrasSettingTown2");
        wait(2);
        const float before = x();
        drag({8, 0}, 10);
        letGo();
        wait(1);
        return std::abs(x() - before) > 1;
    };
    EXPECT_TRUE(moves());
    world.gates.unlockConditions.set(UnlockConditionType::TownScrolling, "closed");
    EXPECT_FALSE(moves()) << "scrolling is not unlocked yet";
    world.openGate(UnlockConditionType::TownScrolling);
    world.services.get<BlockableService>().BlockAllBut({}, true);
    EXPECT_FALSE(moves()) << "a lesson blocks the camera";
}

/// The town of the boss, where its boss is, and the first plot.
using BossTownView = std::tuple<const char*, QVector3D, const char*>;

TEST_F(CameraFeelTest, aBossTownShowsItsBossAndTheFirstPlotUprightAndOnTheSideAndAgainWhenItStartsOver) {
    start(true);
    const BossTownView towns[] = {{"GrasSettingTownBoss", {0, 6, 0}, "Well"},
                                  {"TropicalSettingTownBoss", {0, 8, 13}, "Fisher"}};
    for (const QSize size : {QSize(608, 1080), QSize(360, 640), QSize(1280, 720), QSize(640, 360)})
        for (const auto& [town, boss, plot] : towns) {
            SCOPED_TRACE(town + std::to_string(size.width()));
            screen.set(size, 96);
            visit(town);
            object->setProperty("viewport", QSizeF(size));
            const auto expectBoth = [&] {
                wait(2);
                const QRectF inside = QRectF({}, size).marginsRemoved(size.width() * QMarginsF(0.1, 0.1, 0.1, 0.1));
                EXPECT_TRUE(inside.contains(camera().screenPositionOf(boss)->toPointF()));
                EXPECT_TRUE(inside.contains(positions.GetPosition(plot).ScreenPosition.toPointF()));
            };
            expectBoth();
            object->setProperty("settled", true);
            object->setProperty("level", 9);
            drag({30, 0}, 10);
            letGo();
            wait(2);
            object->setProperty("level", 0);
            expectBoth();
        }
}

TEST_F(CameraFeelTest, theSignsOfABuildingStayBelowTheCountersAsLongAsItIsInSight) {
    start(true);
    auto& town = view->get<TownViewCameraHandler>();
    town.SetFreeView(0.2f, 1);
    const auto heightOfSigns = [&](float z) {
        town.MoveTo({0, 0, z}, 0, QEasingCurve::Linear);
        wait(0.2);
        const auto& sign = *findBelow<BelowCounters>(object);
        const QVector3D top = worldPositionOf(*sign.object()) + QVector3D(0, sign.property("height").toFloat(), 0);
        return camera().screenPositionOf(top + acrossAxes(sign.property("shift").value<QVector3D>()))->y();
    };
    const float free = 0.2f * 1080;
    EXPECT_GT(heightOfSigns(0), free + 50);
    EXPECT_NEAR(heightOfSigns(-50), free, 2);
    EXPECT_LT(heightOfSigns(-90), 0);
}

TEST_F(CameraFeelTest, aPinchZoomsAtTheSameSlantAndSpringsBackFromTheNearest) {
    start(true);
    const auto pinch = [&](double from, double to) {
        const auto fingers = [](double apart) { return QList{middle, middle + QPointF(0, apart)}; };
        touch(QEventPoint::Pressed, fingers(from));
        for (int frame = 0; frame <= 30; ++frame) {
            pass(frameSeconds);
            EXPECT_NEAR(slant(), 48, 0.1);
            touch(frame < 30 ? QEventPoint::Updated : QEventPoint::Released,
                  fingers(std::lerp(to, from, std::pow(1 - frame / 30., 2))));
        }
    };
    const float first = distance();
    pinch(300, 150);
    wait(0.5);
    EXPECT_NEAR(distance() / first, 2, 0.3) << "the town shrinks about as the fingers close";

    pinch(60, 280);
    const float pulled = distance();
    wait(0.5);
    EXPECT_NEAR(distance(), 81, 0.5);
    EXPECT_NEAR(distance() - pulled, 5, 4);
}

TEST_F(CameraFeelTest, arrowKeysScrollAlikeWhateverCameBefore) {
    start(false);
    const auto wayOfAKey = [&] {
        const float before = x();
        hold(Qt::Key_Right, 0.25);
        return x() - before;
    };
    const float first = wayOfAKey();
    EXPECT_NEAR(first, 14, 5);

    drag({12, 0}, 20);
    letGo();
    wait(2);
    EXPECT_NEAR(wayOfAKey(), first, 0.5) << "after a drag";

    for (int tap = 0; tap < 3; ++tap)
        select(ProducerType::FarmTutorial);
    EXPECT_NEAR(wayOfAKey(), first, 0.5) << "after the camera was sent to where it already stood";
}

TEST_F(CameraFeelTest, keysAndButtonsZoomWhereverTheMouseIsAndTheWheelOnlyOverTheWorld) {
    start(false);
    const auto turnWheelBack = [&] {
        send(QWheelEvent({}, {}, {}, {0, -120}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false));
        wait(1);
    };
    const float first = distance();
    point(QEventPoint::Updated, {50, 50});
    turnWheelBack();
    EXPECT_EQ(distance(), first);

    hold(Qt::Key_Minus, 0.1);
    EXPECT_GT(distance(), first + 30);
    findBelow<StandaloneZoomController>(object)->ZoomInCallback();
    wait(1);
    EXPECT_NEAR(distance(), first, 0.1);

    point(QEventPoint::Updated, middle);
    turnWheelBack();
    EXPECT_NEAR(distance(), first + 17.5, 0.1) << "a tenth of the whole way";
}

TEST_F(CameraFeelTest, aFastWheelAndAHeldKeyZoomOn) {
    start(false);
    const float first = distance();
    point(QEventPoint::Updated, middle);
    for (int notch = 0; notch < 3; ++notch) {
        send(QWheelEvent({}, {}, {}, {0, -120}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false));
        pass(1. / 60);
    }
    wait(1);
    EXPECT_NEAR(distance(), first + 3 * 17.5, 0.2);

    hold(Qt::Key_Minus, 2);
    EXPECT_GT(distance(), first + 150) << "as far as it goes";
}

}
}
