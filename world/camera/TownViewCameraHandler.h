#pragma once

#include "world/camera/ViewCameraHandler.h"

namespace Quillmere {

class TownData;
class UnlockConditionsTemplateRepository;

/// The camera of a town. New players may zoom and scroll it only after a while.
class TownViewCameraHandler : public ViewCameraHandler {
public:
    TownViewCameraHandler(Parts& parts, TownData& town, UnlockConditionsTemplateRepository& unlockConditions,
                          const Camera& camera);

    void SetFreeView(float from, float to) { _focusHeight = from + lowerPart * (to - from); }
    /// Brings a building into the free view, low enough that the houses behind it are seen as well.
    void FocusOn(const QVector3D& building, float seconds, const QEasingCurve& ease);

private:
    static constexpr float lowerPart = 0.66f;

    void observePointer() override;

    const UnlockConditionsTemplateRepository& _unlockConditions;
    const Camera& _camera;
    /// Where a focused building stands in the picture, from the upper edge (0) to the lower one (1).
    float _focusHeight = 0.5f;
    Subscription _untilZoomIsUnlocked;
    Subscription _untilScrollingIsUnlocked;
};

}
