#include "world/effects/ParticleEmission.h"
#include "app/testing/TestTownView.h"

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

}
}
