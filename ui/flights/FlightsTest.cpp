#include "ui/flights/UIParticleAnimationsDataRepository.h"
#include "ui/screen/ScreenPositionsRepository.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(FlightsTest, waitForTheCanvasOfTheirKindInOrder) {
    UIParticleAnimationsDataRepository flights;
    flights.PushAnimationData({.Particle = "menu", .Type = UIParticleType::MenuParticle});
    flights.PushAnimationData({.Particle = "world", .Type = UIParticleType::WorldParticle});
    EXPECT_FALSE(flights.PopAnimationData(UIParticleType::WorldParticle)) << "the one before it still waits";
    EXPECT_EQ(flights.PopAnimationData(UIParticleType::MenuParticle)->Particle, "menu");
    EXPECT_EQ(flights.PopAnimationData(UIParticleType::WorldParticle)->Particle, "world");
    EXPECT_FALSE(flights.PopAnimationData(UIParticleType::WorldParticle));
}

TEST(FlightsTest, needTwoPlacesOnScreen) {
    ScreenPositionsRepository positions;
    const UIParticleAnimationDataCreationService creation(positions);
    UIParticleAnimationTemplate look;
    look.endPosition = ScreenPositionKey::TownLevelIcon;
    positions.AddPosition("Center", {1, 2});
    EXPECT_FALSE(creation.CanCreate(look));
    EXPECT_ANY_THROW(creation.Create(&look, 1, UIParticleType::WorldParticle));
    EXPECT_ANY_THROW(creation.Create(nullptr, 1, UIParticleType::WorldParticle));
    positions.AddPosition("TownLevelIcon", {3, 4});
    const auto flight = creation.Create(&look, 1.5e6, UIParticleType::WorldParticle);
    EXPECT_EQ(flight.ScreenSpaceStartPosition, QVector2D(1, 2));
    EXPECT_EQ(flight.ScreenSpaceEndPosition, QVector2D(3, 4));
}

}
}
