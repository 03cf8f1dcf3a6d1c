#include "app/testing/TestWorld.h"
#include "core/blocking/BlockableService.h"
#include "engine/device/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Stage.h"
#include "ui/screen/OrientationStateChecker.h"
#include "ui/screen/ScreenPositionsRepository.h"
#include "world/camera/CameraInstaller.h"
#include "world/camera/RegionViewCameraHandler.h"

#include <gtest/gtest.h>

namespace Quillmere {
namespace {

/// The kingdom's map with the island behind the boss town of the first region.
struct RegionCameraTest : testing::Test {
    RegionCameraTest() {
        RegionTemplate& island = world.templates.regions.Templates[RegionName::IslandRegion];
        island.RegionContent = RegionName::IslandRegion;
        island.BossTownOfPreviousRegion = BossTownType::GrasSettingBoss;
        world.begin();
        installRegionCamera(view);
        world.frames.add(view);
    }
    ~RegionCameraTest() {
        Component::tearDownBelow(stage.root());
        world.frames.remove(view);
    }

    void add(const QByteArray& component) {
        auto* look = new QQmlComponent(&stage, &stage);
        look->setData("import QtQuick\n import Fernhallow\n Item { " + component + " }", {});
        stage.make(look, view, {});
        world.frame(0.02);
    }
    RegionViewCameraHandler& camera() { return view.get<RegionViewCameraHandler>(); }

    TestWorld world;
    Stage& stage = world.stage;
    Container view{&world.services};
};

TEST_F(RegionCameraTest, aRegionOpensToTheCameraWithItsBossTown) {
    add("RegionCameraRestrainer { regionToMinCameraZ: ({ GrasRegion: 0, "
        "IslandRegion: -500 }) }");
    EXPECT_EQ(camera().MinZRestrain, 0);
    camera().MoveTo({7, 0, -80}, 1, QEasingCurve::Linear);
    EXPECT_EQ(camera().TargetPosition(), QVector3D(0, 0, 0));

    world.bossTowns.Data().GetBossTownData(BossTownType::GrasSettingBoss).NextSettingUnlocked = true;
    EXPECT_EQ(camera().MinZRestrain, std::nullopt);
    camera().MoveTo({7, 0, -80}, 1, QEasingCurve::Linear);
    EXPECT_EQ(camera().TargetPosition(), QVector3D(0, 0, -80));
    EXPECT_EQ(world.kingdom.Data().CameraSaveData->Position, QVector3D(0, 0, -80));
}

TEST_F(RegionCameraTest, theRegionBelowTheCameraIsKnown) {
    add("KingdomViewRegionDetector { regionBorderPositions: ({ IslandRegion: 0, "
        "GrasRegion: 600 }) }");
    const std::pair<float, RegionName> places[] = {
        {250, RegionName::GrasRegion}, {-20, RegionName::IslandRegion}, {700, RegionName::GrasRegion}};
    for (const auto& [z, region] : places) {
        camera().MoveTo({0, 0, z}, 1, QEasingCurve::Linear);
        EXPECT_EQ(world.kingdom.Data().LoadedScenesData->CurrentRegionLocationID, region) << z;
    }
    EXPECT_EQ(world.kingdom.Data().LoadedScenesData->CurrentRegion,
              world.kingdom.Data().GetRegionDataOfType(RegionName::GrasRegion));
}

}
}
