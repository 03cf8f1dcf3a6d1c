#include "ui/popups/ApplicationService.h"

#include "ui/back/BackActionService.h"
#include "ui/popups/PopupCreationService.h"
#include "ui/popups/PopupHandler.h"

#include <QCoreApplication>

namespace Quillmere {

ApplicationService::ApplicationService(PopupCreationService& popups, PopupHandler& popupHandler,
                                       BackActionService& backActions)
    : _popups(popups), _popupHandler(popupHandler), _backActions(backActions) {
    SetDefaultAction();
}

void ApplicationService::SetDefaultAction() {
    _backActions.SetDefaultBackAction({this, &ApplicationService::createExitGamePopup});
}

void ApplicationService::QuitApplication() { QCoreApplication::quit(); }

void ApplicationService::createExitGamePopup() {
    if (_closeGamePopup) return;
    _closeGamePopup = &_popups.CreateExitGamePopup();
    _popupHandler.RequestDisplayPopup(*_closeGamePopup);
}

}
