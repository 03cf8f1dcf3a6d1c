#include "world/camera/RegionViewCameraHandler.h"

#include "core/blocking/RegionBlockableID.h"
#include "engine/data/EnumNames.h"
#include "state/kingdom/KingdomDataRepository.h"

namespace Quillmere {

RegionViewCameraHandler::RegionViewCameraHandler(Parts& parts, KingdomDataRepository& kingdom)
    : ViewCameraHandler(parts, *kingdom.Data().CameraSaveData, enumName(RegionBlockableID::RegionCameraMove),
                        enumName(RegionBlockableID::RegionCameraZoom)) {}

void RegionViewCameraHandler::observePointer() {
    observeZoom();
    observeDragging();
}

bool RegionViewCameraHandler::acceptTarget(const QVector3D& position) {
    if (MinZRestrain && position.z() < *MinZRestrain) {
        moveTo({position.x(), position.y(), *MinZRestrain});
        return false;
    }
    OnPositionChange(position);
    return true;
}

}
