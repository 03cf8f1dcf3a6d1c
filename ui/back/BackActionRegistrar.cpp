#include "ui/back/BackActionRegistrar.h"

#include "ui/back/BackActionService.h"

namespace Quillmere {

void BackActionRegistrar::enabled() { _backActions->AddBackAction(this, &BackActionRegistrar::back); }

void BackActionRegistrar::disabled() {
    // The back key has removed it already when it was what closed this.
    if (_backActions->HasBackActionRegisted({this, &BackActionRegistrar::back}))
        _backActions->RemoveBackAction(this, &BackActionRegistrar::back);
}

}
