#include "ui/popups/PopupCreationService.h"

#include "engine/data/EnumNames.h"

#include <stdexcept>

namespace Quillmere {

PopupViewModel& PopupCreationService::CreateNoManagerInBossTownPopup(BossTownType type) {
    switch (type) {
    case BossTownType::GrasSettingBoss:
        return advise(Advice::NoManagerInDragonBossTown);
    case BossTownType::TropicsSettingBoss:
        return advise(Advice::NoManagerInTropicalSettingBossTown);
    default:
        break;
    }
    throw std::invalid_argument("There is no case defined for BossTownType: " + enumName(type).toStdString());
}

}
