#include "core/conditions/Condition.h"

namespace Quillmere {

bool Condition::ConditionFulfilled() {
    activate();
    return _fulfilled;
}

void Condition::SetConditionFulfilled(bool fulfilled) {
    if (isAbandoned()) return deactivate();
    if (_fulfilled == fulfilled) return;
    _fulfilled = fulfilled;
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
