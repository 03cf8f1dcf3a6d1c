#include "world/camera/KingdomViewRegionDetector.h"

#include "engine/data/EnumNames.h"
#include "state/kingdom/KingdomDataRepository.h"
#include "world/camera/RegionViewCameraHandler.h"

#include <limits>

namespace Quillmere {

void KingdomViewRegionDetector::Construct(KingdomDataRepository& kingdom, RegionViewCameraHandler& camera) {
    _kingdom = &kingdom;
    _camera = &camera;
}

void KingdomViewRegionDetector::started() {
    _camera->OnPositionChange.add(this, &KingdomViewRegionDetector::detect);
    detect(_camera->TargetPosition());
}

void KingdomViewRegionDetector::detect(const QVector3D& position) {
    // Finds the region with the nearest border beyond the position, or else the last region.
    QString found;
    float foundBorder = std::numeric_limits<float>::lowest();
    for (auto region = _regionBorderPositions.cbegin(); region != _regionBorderPositions.cend(); ++region) {
        const float border = region->toFloat();
        const bool isFoundAhead = foundBorder > position.z();
        if (isFoundAhead ? border > position.z() && border < foundBorder : border > foundBorder) {
            found = region.key();
            foundBorder = border;
        }
    }
    const auto region = enumValue<RegionName>(found);
    if (!region) return;
    LoadedScenesData& scenes = *_kingdom->Data().LoadedScenesData;
    scenes.CurrentRegionLocationID = *region;
    scenes.CurrentRegion = _kingdom->Data().GetRegionDataOfType(*region);
}

}
