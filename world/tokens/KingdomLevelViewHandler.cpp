#include "world/tokens/KingdomLevelViewHandler.h"

#include "state/kingdom/KingdomDataRepository.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void KingdomLevelViewHandler::Construct(KingdomDataRepository& kingdom, PopupCreationService& popups,
                                        PopupHandler& popupHandler) {
    _kingdom = &kingdom.Data();
    _popups = &popups;
    _popupHandler = &popupHandler;
    kingdom.Data().Level.observe(this, &KingdomLevelViewHandler::show);
    show();
}

void KingdomLevelViewHandler::show() {
    _level = _kingdom->Level;
    emit levelChanged();
}

void KingdomLevelViewHandler::explain() {
    _popupHandler->RequestDisplayPopup(_popups->CreateKingdomLevelDescriptionPopup());
}

void KingdomLevelViewHandler::explainMaterial() {
    _popupHandler->RequestDisplayPopup(_popups->CreateNotEnoughBuildingMaterialPopup());
}

}
