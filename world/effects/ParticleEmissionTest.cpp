#include "world/effects/ParticleEmission.h"
#include "app/testing/TestTownView.h"
#include "engine/testing/StagePictures.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(ParticleEmissionTest, emitsTheWholePartOfItsCurveAtEachNewPosition) {
    TestTownView game;
    game.open();
    auto& sparks = game.add<AnimationBasedParticleEmission>(
        "AnimationBasedParticleEmission { lifetime: 1; emissionCurve: [Qt.point(0.25, 0.9), Qt.point(0.5, 2.9)] }");
    for (const auto& [position, flying] : {std::pair{0.25, 0}, {0.5, 2}, {0.5, 2}, {1.1, 2}, {1.6, 4}}) {
        sparks.setProperty("position", position);
        game.frame(0.01);
        EXPECT_EQ(sparks.copies()->size(), flying) << position;
    }
    game.run(1.2);
    EXPECT_FALSE(sparks.isFlying());
    EXPECT_EQ(sparks.copies()->size(), 0);
}

TEST(ParticleEmissionTest, smithWoodcutterAndSawmillThrowParticles) {
    TestTownView game;
    game.open();
    game.add<ParticleEmitter>(R"(
        anchors.fill: parent
        World {
            anchors.fill: parent; distance: 50
            Smith { x: -18; pace: 0 }
            Woodcutter { pace: 0 }
            Sawmill { x: 18; pace: 0 }
        })");
    const auto emitters = game.stage.root().childItems().last()->findChildren<AnimationBasedParticleEmission*>();
    ASSERT_EQ(emitters.size(), 3);
    for (int step = 0; step < 45; ++step) {
        for (auto* emitter : emitters)
            emitter->setProperty("position", step / 60.);
        game.frame(1. / 60);
    }
    for (const auto* emitter : emitters)
        EXPECT_TRUE(emitter->isFlying());
    GameWindow window(game.frames, game.stage.root());
    window.resize(1280, 500);
    window.setPaused(true);
    const Picture picture(window, 0.05);
    picture.save(PICTURES "/particles.png");
    EXPECT_EQ(picture.faults(), "");
}

}
}
