/*
 * Tests flights at two levels. The first tests look at the queue and at the checks made before a
 * flight enters it. The others show queued flights on a stage, move time on by hand and follow the
 * particles to where they were last visible.
 */
#include "ui/flights/Flights.h"
#include "engine/scene/Stage.h"
#include "engine/testing/HandAnimations.h"
#include "engine/testing/ManualClock.h"
#include "ui/flights/Swarm.h"
#include "ui/screen/ScreenPositionsRepository.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

// The queue hands out only its front, and only to a caller asking for that kind. The world flight
// therefore waits until the menu flight is gone, and of the four calls just the two that return a
// flight count as removals.
TEST(FlightsTest, waitForTheCanvasOfTheirKindInOrder) {
    UIParticleAnimationsDataRepository flights;
    int removed = 0;
    const auto subscription = flights.OnAnimationDataRemoved.subscribe([&] { ++removed; });
    flights.PushAnimationData({.Particle = "menu", .Type = UIParticleType::MenuParticle});
    flights.PushAnimationData({.Particle = "world", .Type = UIParticleType::WorldParticle});
    EXPECT_FALSE(flights.PopAnimationData(UIParticleType::WorldParticle)) << "the one before it still waits";
    EXPECT_EQ(flights.PopAnimationData(UIParticleType::MenuParticle)->Particle, "menu");
    EXPECT_EQ(flights.PopAnimationData(UIParticleType::WorldParticle)->Particle, "world");
    EXPECT_FALSE(flights.PopAnimationData(UIParticleType::WorldParticle));
    EXPECT_EQ(removed, 2);
}

// The template keeps its default start, whose name is Center, so at first only the end is missing.
// Neither a missing end nor a missing template may put anything in the queue.
TEST(FlightsTest, needTwoPlacesOnScreen) {
    ScreenPositionsRepository positions;
    const UIParticleAnimationDataCreationService creation(positions);
    UIParticleAnimationsDataRepository queue;
    const UIActionsRepository answers;
    const Flights flights(queue, creation, answers);
    const auto next = [&] { return queue.PopAnimationData(UIParticleType::WorldParticle); };
    UIParticleAnimationTemplate look;
    look.endPosition = ScreenPositionKey::TownLevelIcon;
    positions.AddPosition("Center", {1, 2});
    flights.fly(&look, 1);
    flights.fly(nullptr, 1);
    EXPECT_FALSE(next());
    // What fly() passes over in silence is an error for Create.
    EXPECT_ANY_THROW(creation.Create(&look, 1, UIParticleType::WorldParticle));
    EXPECT_ANY_THROW(creation.Create(nullptr, 1, UIParticleType::WorldParticle));
    positions.AddPosition("TownLevelIcon", {3, 4});
    flights.fly(&look, 1.5e6);
    const auto flight = next();
    ASSERT_TRUE(flight);
    EXPECT_EQ(flight->ScreenSpaceStartPosition, QVector2D(1, 2));
    EXPECT_EQ(flight->ScreenSpaceEndPosition, QVector2D(3, 4));
}

// Puts the view model that displays flights on a stage, with the queue in its container.
struct FlyingTest : testing::Test, Listener {
    FlyingTest() {
        container.instance(stage);
        container.instance(flights);
        canvas.setData("import QtQuick\nimport Fernhallow\nItem { UIParticlesAnimationViewModel {} }", {});
        stage.make(&canvas, container, {});
    }
    // Fills the queue directly, so no screen positions need to be registered. Start and end lie
    // far apart, which makes it clear at which of them a particle ended.
    void fly(const QString& kind, float amount) {
        flights.PushAnimationData({.Effect = kind + ".qml",
                                   .Particle = "money",
                                   .ParticleLifetime = 1,
                                   .ScreenSpaceStartPosition = {500, 500},
                                   .ScreenSpaceEndPosition = {20, 20},
                                   .Amount = amount,
                                   .OnAnimationComplete = Delegate<>(this, &FlyingTest::arrive)});
    }
    void arrive() { ++arrivals; }
    /// Runs until the flight has ended, and returns the last position of each particle.
    QList<QPointF> watch() {
        // Later frames overwrite the entry of the same particle, so one position for each remains.
        QHash<QQuickItem*, QPointF> seen;
        // 400 frames of 0.01 seconds make 4 seconds. A flight that takes longer fails the check
        // after the loop.
        for (int frame = 0; frame < 400; ++frame) {
            // Frames and animations are driven separately and must advance by the same step.
            frames.run(0.01);
            animations.pass(0.01);
            // The swarm exists only during the flight. Particles without width, scale or opacity
            // are skipped, and as Swarm sets the opacity to 0 on arrival, the position kept is the
            // last one before that.
            if (const auto* swarm = findBelow<Swarm>(&stage.root()))
                for (QQuickItem* particle : swarm->childItems())
                    if (particle->width() * particle->scale() * particle->opacity() > 0)
                        seen[particle] = particle->mapToScene(particle->boundingRect().center());
        }
        EXPECT_FALSE(findBelow<Swarm>(&stage.root()));
        return seen.values();
    }

    HandAnimations animations;
    ManualClock clock;
    Frames frames{clock};
    UIParticleAnimationsDataRepository flights;
    Container container;
    Stage stage{frames};
    QQmlComponent canvas{&stage};
    int arrivals = 0;
};

TEST_F(FlyingTest, particlesReachTheirTargetWhichAnswersOnce) {
    // Each pair holds an amount and the particles expected for it: 2.7 gives 2, and 0.5 gives none
    // but must still be answered once.
    for (const auto& [amount, particles] : {std::pair(1.5e6f, 10), {2.7f, 2}, {0.5f, 0}}) {
        arrivals = 0;
        fly("CollectFlight", amount);
        const auto ends = watch();
        EXPECT_EQ(ends.size(), particles) << amount;
        // The last visible position lies a little before the target, hence the tolerance of 30.
        for (const QPointF& end : ends)
            EXPECT_LT(QLineF(end, {20, 20}).length(), 30);
        EXPECT_EQ(arrivals, 1) << amount;
    }
}

TEST_F(FlyingTest, aClaimFadesWhereItWasMadeAndTellsNobody) {
    fly("ClaimFlight", 4);
    const auto ends = watch();
    EXPECT_EQ(ends.size(), 4);
    // Swarm throws the particles with index 0 to 3 out by 1, 4/3, 5/3 and 2 times its reach, so
    // their distances differ. Accepted is anything from 53 to 109.
    for (const QPointF& end : ends)
        EXPECT_NEAR(QLineF(end, {500, 500}).length(), 81, 28);
    EXPECT_EQ(arrivals, 0);
}

}
}
