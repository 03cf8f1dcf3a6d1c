#include "world/region/ChangeWaterColorByCamPosition.h"

#include "world/camera/RegionViewCameraHandler.h"

namespace Quillmere {

void ChangeWaterColorByCamPosition::created() {
    _camera->OnPositionChange.add(this, &ChangeWaterColorByCamPosition::update);
}

void ChangeWaterColorByCamPosition::enabled() { update(_camera->TargetPosition()); }

void ChangeWaterColorByCamPosition::update(const QVector3D& position) {
    if (_island == (position.z() <= _yChangeThreshold)) return;
    _island = !_island;
    emit islandChanged();
}

}
