#include "production/workers/VIPInfoButton.h"

#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void VIPInfoButton::open() {
    if (_ladder) return;
    _ladder = &_popups->CreateVIPLevelsPopup();
    _ladder->StartInAnimation();
}

}
