#include "world/camera/TownViewCameraHandler.h"

#include "core/blocking/TownBlockableID.h"
#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "engine/data/EnumNames.h"
#include "state/towns/TownData.h"

namespace Quillmere {

TownViewCameraHandler::TownViewCameraHandler(Parts& parts, TownData& town,
                                             UnlockConditionsTemplateRepository& unlockConditions)
    : ViewCameraHandler(parts, *town.CameraSaveData, enumName(TownBlockableID::TownCameraMove),
                        enumName(TownBlockableID::TownCameraZoom)),
      _unlockConditions(unlockConditions) {}

void TownViewCameraHandler::observePointer() {
    _untilZoomIsUnlocked = _unlockConditions.whenOpen(UnlockConditionType::TownZoom, [this] { observeZoom(); });
    _untilScrollingIsUnlocked =
        _unlockConditions.whenOpen(UnlockConditionType::TownScrolling, [this] { observeDragging(); });
}

}
