#include "world/camera/ZoomToTransparency.h"

#include "engine/frame/Curve.h"
#include "world/camera/ViewCameraHandler.h"

namespace Quillmere {

void ZoomToTransparency::Construct(ViewCameraHandler* camera) {
    if (camera) camera->OnCameraZoomChange.add(*this, [this, camera] { fade(camera->CurrentCameraZoom()); });
}

void ZoomToTransparency::fade(float zoom) {
    const auto keyOf = [](QPointF point) { return Curve::Key{float(point.x()), float(point.y())}; };
    const double opacity = Curve::linear(keyOf(_near), keyOf(_far))(zoom);
    if (std::exchange(_opacity, opacity) != opacity) emit opacityChanged();
}

}
