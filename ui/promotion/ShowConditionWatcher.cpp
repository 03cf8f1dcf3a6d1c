#include "ui/promotion/ShowConditionWatcher.h"

#include "engine/events/Guard.h"

namespace Quillmere {

void ShowConditionWatcher::watch(const QStringList& names) {
    for (const QString& name : names)
        guarded([&] { watchOne(name); });
}

void ShowConditionWatcher::watchOne(const QString& name) {
    Condition& condition = _conditions.at(name);
    if (condition.ConditionFulfilled()) return;
    _watched[name] = condition.subscribe([this, &condition, name] {
        if (!condition.ConditionFulfilled()) return;
        // The subscription owns this function, so it must be destroyed after the call.
        const auto ended = _watched.extract(name);
        _fulfilled(name);
    });
}

}
