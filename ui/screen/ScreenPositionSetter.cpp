/*
 * Registers its item's middle anew on every frame, so the position follows a moving item.
 */
#include "ui/screen/ScreenPositionSetter.h"

#include "engine/data/EnumNames.h"

namespace Quillmere {

void ScreenPositionSetter::Construct(ScreenPositionsRepository& positions) {
    _positions = &positions;
    _name = enumName(_key);
    // Makes the position known before the first frame runs.
    frame(0);
}

void ScreenPositionSetter::frame(double) { _positions->AddMiddleOf(object(), _name); }

void ScreenPositionSetter::tornDown() {
    if (_isTemporary) _positions->RemovePosition(_name);
}

}
