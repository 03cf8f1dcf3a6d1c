/*
 * Tests the walkers and the waypoints they follow, in a small town written as QML text. make()
 * builds the streets, with or without a person, and run() moves a manual clock and the frames
 * together, so that minutes of walking need no waiting. The random generator is constructed with a
 * fixed 7.
 */
#include "engine/random/Random.h"
#include "engine/scene/Stage.h"
#include "engine/testing/ManualClock.h"
#include "world/people/NPCViewModel.h"
#include "world/people/WorkerNPCViewModel.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// A small town: three waypoints in a row, and a fourth that nothing leads to.
struct PeopleTest : testing::Test {
    PeopleTest() {
        container.instance(stage);
        container.instance(frames);
        container.instance(frames.tweens());
        container.instance(random);
    }

    template<class T>
    T& make(const QByteArray& person) {
        // The street [7, 3] names a place that does not exist, and [1, 0] repeats [0, 1]
        // backwards; the test of the starts relies on both.
        auto* look = new QQmlComponent(&stage, &stage);
        look->setData("import QtQuick\nimport QtQuick3D\nimport Fernhallow\n"
                      "Item { WaypointHandler { id: streets; places: [[0, 0], [20, 0], [40, 0], [9, 9]]\n"
                      "streets: [[0, 1], [1, 2], [7, 3], [1, 0]] }\n" +
                          person + "}",
                      QUrl("qrc:/Fernhallow/"));
        return create<T>(container, look);
    }

    void run(double seconds) {
        // Rounding of the sum can add a step of 0.1 seconds, or 0.3 units of walking, which the
        // tolerance of 1 for the newcomer covers.
        for (double passed = 0; passed < seconds; passed += 0.1) {
            clock.now += 0.1;
            frames.run(0.1);
        }
    }

    ManualClock clock;
    Frames frames{clock};
    Random random{7};
    Stage stage{frames};
    Container container;
};

TEST_F(PeopleTest, walkersAvoidTheWayBackUnlessThereIsNoOther) {
    auto& streets = make<WaypointHandler>("");
    const Waypoint &west = *streets.waypoint(0), &middle = *streets.waypoint(1), &east = *streets.waypoint(2);
    const Path* eastwards = west.GetPathByTargetWaypoint(&middle);
    ASSERT_TRUE(eastwards);
    for (int i = 0; i < 20; ++i)
        EXPECT_EQ(middle.GetRandomPath(eastwards, random)->Waypoints.back(), &east);
    EXPECT_EQ(east.GetRandomPath(middle.GetPathByTargetWaypoint(&east), random)->Waypoints.back(), &middle);
}

TEST_F(PeopleTest, waypointsThatNoPathLeavesAreNobodysStart) {
    auto& streets = make<WaypointHandler>("");
    // The fourth place, at (9, 9), is the closest but has no path. Of the others, waypoint 0 has a
    // squared distance of 162 and waypoint 1 one of 202.
    EXPECT_EQ(streets.GetClosestWaypoint({9, 0, 9}), streets.waypoint(0));
    EXPECT_EQ(streets.waypoint(1)->Paths.size(), 2u) << "the same path stands there once";
}

TEST_F(PeopleTest, walkersStrollOnTheStreetsAndPauseNowAndThen) {
    auto& walker = make<NPCViewModel>("NPCViewModel { waypointHandler: streets; position: Qt.vector3d(39, 0, 3) }");
    double walked = 0, paused = 0;
    for (int i = 0; i < 1200; ++i) {
        run(0.1);
        (walker.property("walk").toBool() ? walked : paused) += 0.1;
        const auto position = walker.property("position").value<QVector3D>();
        EXPECT_LE(std::abs(position.z()), Path::areaRadius * 1.2f);
    }
    // Three to five ways of 20 at a speed of 3, then two to four seconds of rest.
    EXPECT_GT(walked, 80);
    // Five rounds of about 20 seconds of walking and 4 of rest fill the 120 seconds, which gives
    // about 20 seconds of rest at most.
    EXPECT_GT(paused, 6);
    EXPECT_LT(paused, 24);
}

TEST_F(PeopleTest, aNewcomerWalksItsWayOnceAndIsGone) {
    auto& worker = make<WorkerNPCViewModel>("Newcomer { path: [Qt.vector3d(0, 0, 0), Qt.vector3d(0, 0, 9)] }");
    QPointer<QObject> alive = &worker;
    run(2);
    ASSERT_TRUE(alive);
    // Two seconds at speed 3 make 6 of the 9 units. The heading along z has by now replaced the
    // turn the worker appeared with.
    EXPECT_NEAR(worker.property("position").value<QVector3D>().z(), 6, 1);
    EXPECT_NEAR(worker.property("eulerRotation").value<QVector3D>().y(), 0, 1);
    run(2);
    for (QDeadlineTimer patience(5000); alive && !patience.hasExpired(); run(0.1)) // it vanishes in real time
        QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
    EXPECT_FALSE(alive);
}

}
}
