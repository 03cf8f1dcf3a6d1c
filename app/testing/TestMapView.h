#pragma once

#include "app/testing/TestTownView.h"
#include "state/kingdom/LoadedScenesData.h"
#include "ui/scenes/SceneLoadingService.h"
#include "world/camera/CameraInstaller.h"

namespace Quillmere {

/// The map of the kingdom with all services that its towns need.
class TestMapView : public TestTownView {
public:
    using TestTownView::TestTownView;

    void openMap() {
        for (auto gate :
             {UnlockConditionType::RealyWantToBuildTownPopup, UnlockConditionType::BuildTownInstantlyButton})
            if (!gates.unlockConditions.contains(gate)) openGate(gate);
        begin();
        installRegionCamera(view);
        frames.add(view);
    }
};

}
