#include "ui/back/BackActionRegistrar.h"

#include "ui/back/BackActionService.h"

namespace Quillmere {

void BackActionRegistrar::enabled() { _backActions->AddBackAction(this, &BackActionRegistrar::back); }

void BackActionRegistrar::disabled() {
    // If the back key has closed this, the service has already removed the action.
    if (_backActions->HasBackActionRegisted({this, &BackActionRegistrar::back}))
        _backActions->RemoveBackAction(this, &BackActionRegistrar::back);
}

}
