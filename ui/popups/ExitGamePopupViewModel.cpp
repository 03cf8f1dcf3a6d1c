#include "ui/popups/ExitGamePopupViewModel.h"

#include "ui/back/BackActionService.h"
#include "ui/popups/ApplicationService.h"
#include "ui/popups/PopupCreationService.h"

namespace Quillmere {

void ExitGamePopupViewModel::started() { _backActions->SetDefaultBackAction({this, &ExitGamePopupViewModel::back}); }

void ExitGamePopupViewModel::submit() { _application->QuitApplication(); }

void ExitGamePopupViewModel::tornDown() { _application->SetDefaultAction(); }

PopupViewModel& PopupCreationService::CreateExitGamePopup() { return make("ExitGamePopupLook.qml"); }

}
