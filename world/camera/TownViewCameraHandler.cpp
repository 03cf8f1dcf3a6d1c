#include "world/camera/TownViewCameraHandler.h"

#include "core/blocking/TownBlockableID.h"
#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "engine/data/EnumNames.h"
#include "engine/world/Camera.h"
#include "state/towns/TownData.h"

namespace Quillmere {

TownViewCameraHandler::TownViewCameraHandler(Parts& parts, TownData& town,
                                             UnlockConditionsTemplateRepository& unlockConditions, const Camera& camera)
    : ViewCameraHandler(parts, *town.CameraSaveData, enumName(TownBlockableID::TownCameraMove),
                        enumName(TownBlockableID::TownCameraZoom)),
      _unlockConditions(unlockConditions),
      _camera(camera) {}

void TownViewCameraHandler::FocusOn(const QVector3D& building, float seconds, const QEasingCurve& ease) {
    // Towns lie around the origin.
    constexpr float depthOfTown = 80;
    const float part = std::clamp(0.5f - building.z() / depthOfTown, 0.45f, 0.66f);
    const float height = _freeView.x() + part * (_freeView.y() - _freeView.x());
    const QSizeF picture = _camera.viewport();
    const Ray ray = _camera.rayThrough(QVector2D(float(picture.width() / 2), float(picture.height()) * height));
    const QVector3D offset = ray.at(-ray.origin.y() / ray.direction.y()) - _camera.lookAtTarget();
    // The camera has the same slant at every zoom, so the offset grows with the distance.
    MoveTo(building - offset * distanceAtTargetZoom() / _camera.localPosition().length(), seconds, ease);
}

void TownViewCameraHandler::observePointer() {
    _untilZoomIsUnlocked = _unlockConditions.whenOpen(UnlockConditionType::TownZoom, [this] { observeZoom(); });
    _untilScrollingIsUnlocked =
        _unlockConditions.whenOpen(UnlockConditionType::TownScrolling, [this] { observeDragging(); });
}

}
