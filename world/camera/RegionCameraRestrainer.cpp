#include "world/camera/RegionCameraRestrainer.h"

#include "core/templates/TemplateRepositories.h"
#include "engine/data/EnumNames.h"
#include "state/features/BossTownDataRepository.h"
#include "world/camera/RegionViewCameraHandler.h"

namespace Quillmere {

void RegionCameraRestrainer::Construct(RegionViewCameraHandler& camera, BossTownDataRepository& bossTowns,
                                       RegionTemplateRepository& regions) {
    _camera = &camera;
    _bossTowns = &bossTowns;
    _regions = &regions;
}

void RegionCameraRestrainer::started() {
    check();
    for (const auto& bossTown : _bossTowns->Data().Data())
        bossTown->NextSettingUnlocked.observe(this, &RegionCameraRestrainer::check);
}

bool RegionCameraRestrainer::isReachable(const QString& region) const {
    const RegionTemplate* found = _regions->GetTemplateOfType(enumValue<RegionName>(region).value());
    const BossTownType before = found ? found->BossTownOfPreviousRegion : BossTownType::Unset;
    return before == BossTownType::Unset || _bossTowns->Data().GetBossTownData(before).NextSettingUnlocked;
}

void RegionCameraRestrainer::check() {
    std::optional<float> lowest;
    bool allReachable = true;
    for (auto region = _regionToMinCameraZ.cbegin(); region != _regionToMinCameraZ.cend(); ++region)
        if (isReachable(region.key()))
            lowest = std::min(lowest.value_or(region->toFloat()), region->toFloat());
        else
            allReachable = false;
    _camera->MinZRestrain = allReachable ? std::nullopt : lowest;
}

}
