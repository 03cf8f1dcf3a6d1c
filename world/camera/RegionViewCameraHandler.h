#pragma once

#include "world/camera/ViewCameraHandler.h"

#include <optional>

namespace Quillmere {

class KingdomDataRepository;

/// The camera of the kingdom's map, which moves only up and down the map.
class RegionViewCameraHandler : public ViewCameraHandler {
public:
    RegionViewCameraHandler(Parts& parts, KingdomDataRepository& kingdom);

    /// The map has no places to zoom to.
    void ZoomTo(float, float, const QEasingCurve&) override {}

    /// The lowest z position at which the camera may look.
    std::optional<float> MinZRestrain;

    Event<const QVector3D&> OnPositionChange;

private:
    void observePointer() override;
    QVector3D allowed(const QVector3D& place) const override { return {0, 0, place.z()}; }
    bool acceptTarget(const QVector3D& position) override;
};

}
