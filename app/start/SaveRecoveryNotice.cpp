/*
 * Tells the player about damage found during the start: the notice only checks for a mishap and
 * requests the popup, which then takes the mishap and thereby resets it.
 */
#include "app/start/SaveRecoveryNotice.h"

#include "engine/data/EnumNames.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void SaveRecoveryNotice::Construct(SaveRecovery& recovery, PopupCreationService& popups, PopupHandler& popupHandler) {
    _recovery = &recovery;
    _popups = &popups;
    _popupHandler = &popupHandler;
}

void SaveRecoveryNotice::started() {
    if (_recovery->hasMishap()) start(tell());
}

Routine SaveRecoveryNotice::tell() {
    // Waits a frame, for the place for popups is set when the scene has started.
    co_await nextFrame();
    _popupHandler->RequestDisplayPopup(_popups->CreateSaveRecoveryPopup());
}

void SaveRecoveryPopup::Construct(SaveRecovery& recovery) {
    // Taken before the signal, so that the mishap is set when constructed() is heard.
    _mishap = enumName(recovery.takeMishap());
    emit constructed();
}

PopupViewModel& PopupCreationService::CreateSaveRecoveryPopup() { return make("SaveRecoveryPopupLook.qml"); }

}
