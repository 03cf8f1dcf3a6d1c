#include "production/workers/VIPInfoButton.h"

#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void VIPInfoButton::Construct(PopupCreationService& popups, PopupHandler& popupHandler) {
    _popups = &popups;
    _popupHandler = &popupHandler;
}

void VIPInfoButton::open() { _popupHandler->RequestDisplayPopup(_popups->CreateVIPLevelsPopup()); }

}
