#include "app/start/SaveRecoveryNotice.h"

#include "engine/data/EnumNames.h"
#include "engine/scene/Stage.h"
#include "ui/popups/PopupHandler.h"

namespace Quillmere {

void SaveRecoveryNotice::Construct(Container& container, SaveRecovery& recovery, PopupHandler& popupHandler) {
    _container = &container;
    _recovery = &recovery;
    _popupHandler = &popupHandler;
}

void SaveRecoveryNotice::started() {
    if (_recovery->hasMishap()) start(tell());
}

Routine SaveRecoveryNotice::tell() {
    // The place for popups is set when the scene has started.
    co_await nextFrame();
    _popupHandler->RequestDisplayPopup(create<PopupViewModel>(*_container, "SaveRecoveryPopupLook.qml"));
}

void SaveRecoveryPopup::Construct(SaveRecovery& recovery) {
    _mishap = enumName(recovery.takeMishap());
    emit constructed();
}

}
