/*
 * Turns the start and the end of a save process into two flags, emitting a change each time for
 * the looks.
 */
#include "app/saving/SaveProcessHandler.h"

#include "state/saving/DataSaveHandler.h"

namespace Quillmere {

void SaveProcessHandler::created() {
    _saver->SaveProcessStarted.add(*this, [this] {
        _saving = true;
        emit changed();
    });
    _saver->SaveProcessFinished.add(*this, [this](bool succeeded) {
        _lastSaveSuccessful = succeeded;
        _saving = false;
        emit changed();
    });
}

}
