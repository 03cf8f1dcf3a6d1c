#pragma once

#include "world/camera/ViewCameraHandler.h"

namespace Quillmere {

class TownData;
class UnlockConditionsTemplateRepository;

/// The camera of a town. New players may zoom and scroll it only after a while.
class TownViewCameraHandler : public ViewCameraHandler {
public:
    TownViewCameraHandler(Parts& parts, TownData& town, UnlockConditionsTemplateRepository& unlockConditions);

private:
    void observePointer() override;

    const UnlockConditionsTemplateRepository& _unlockConditions;
    Subscription _untilZoomIsUnlocked;
    Subscription _untilScrollingIsUnlocked;
};

}
