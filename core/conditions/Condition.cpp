#include "core/conditions/Condition.h"

namespace Quillmere {

bool Condition::ConditionFulfilled() {
    beginWatching();
    return _fulfilled;
}

void Condition::SetConditionFulfilled(bool fulfilled) {
    const bool changes = std::exchange(_fulfilled, fulfilled) != fulfilled;
    if (isAbandoned())
        endWatching();
    else if (changes)
        _changed();
}

void Condition::beginWatching() {
    if (isAbandoned()) endWatching();
    _hadListeners = !_changed.empty();
    if (!std::exchange(_active, true)) Activate();
}

void Condition::endWatching() {
    _watched.clear();
    _active = false;
}

}
