#include "progression/vip/VIPLevelsPopup.h"

#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

PopupViewModel& PopupCreationService::CreateVIPLevelsPopup() { return make("VIPLevelsPopupLook.qml"); }

}
