#include "core/conditions/Condition.h"

namespace Quillmere {

bool Condition::ConditionFulfilled() {
    activate();
    return _fulfilled;
}

void Condition::SetConditionFulfilled(bool fulfilled) {
    const bool changes = std::exchange(_fulfilled, fulfilled) != fulfilled;
    if (isAbandoned())
        deactivate();
    else if (changes)
        _changed();
}

void Condition::activate() {
    if (isAbandoned()) deactivate();
    _hadListeners = !_changed.empty();
    if (!std::exchange(_active, true)) Activate();
}

void Condition::deactivate() {
    _watched.clear();
    _active = false;
}

}
