#pragma once

#include "world/camera/ViewCameraHandler.h"

namespace Quillmere {

class TownData;
class UnlockConditionsTemplateRepository;

/// The camera of a town. For new players, zooming and scrolling are unlocked later.
class TownViewCameraHandler : public ViewCameraHandler {
public:
    TownViewCameraHandler(Parts& parts, TownData& town, UnlockConditionsTemplateRepository& unlockConditions,
                          const Camera& camera);

    /// The part of the picture that no panel covers, from the upper edge (0) to the lower one (1).
    void SetFreeView(float from, float to) { _freeView = {from, to}; }
    float FreeViewTop() const { return _freeView.x(); }
    /// Brings a building into the free view: one at the back higher, with room for its roof, one at the front lower,
    /// so that the other rows of the town are seen as well.
    void FocusOn(const QVector3D& building, float seconds, const QEasingCurve& ease);

private:
    void observePointer() override;

    const UnlockConditionsTemplateRepository& _unlockConditions;
    const Camera& _camera;
    QVector2D _freeView{0, 1};
    Subscription _untilZoomIsUnlocked;
    Subscription _untilScrollingIsUnlocked;
};

}
