#include "ui/popups/ExitGamePopupViewModel.h"

#include "ui/back/BackActionService.h"
#include "ui/popups/ApplicationService.h"

namespace Quillmere {

void ExitGamePopupViewModel::started() {
    _backActions->SetDefaultBackAction({_application, &ApplicationService::QuitApplication});
}

void ExitGamePopupViewModel::submit() { _application->QuitApplication(); }

void ExitGamePopupViewModel::tornDown() { _application->SetDefaultAction(); }

}
