#pragma once

#include "engine/input/Input.h"
#include "events/bosstowns/BossTownInstaller.h"
#include "state/LoadedScenesData.h"
#include "ui/scenes/SceneLoadingService.h"
#include "world/camera/CameraInstaller.h"
#include "world/testing/TestTownView.h"
#include "world/tokens/TownTokenInstaller.h"

namespace Quillmere {

/// The map of the kingdom with all that its towns ask for.
class TestMapView : public TestTownView {
public:
    using TestTownView::TestTownView;

    void openMap() {
        prepare();
        services.instance(input);
        services.instance(scenes);
        services.single<LoadingSceneData>();
        services.single<SceneLoadingService>();
        services.function<LoadedScenesData>(
            [this](Container&) -> LoadedScenesData& { return *kingdom.Data().LoadedScenesData; });
        installCameras(services);
        installTownTokens(services);
        services.instance(templates.bossTowns);
        installBossTowns(services);
        for (auto gate :
             {UnlockConditionType::RealyWantToBuildTownPopup, UnlockConditionType::BuildTownInstantlyButton})
            if (!gates.unlockConditions.contains(gate)) gates.unlockConditions.set(gate, std::nullopt);
        begin();
        installRegionCamera(view);
        frames.add(view);
    }

    Input input{frames, stage.root()};
    Scenes scenes{stage, services};
};

}
