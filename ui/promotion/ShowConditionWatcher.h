#pragma once

#include "core/conditions/ConditionsData.h"

#include <functional>

namespace Quillmere {

/// Reports each condition once when it becomes true during the game. Conditions that are true at the start are never
/// reported.
class ShowConditionWatcher {
public:
    using Action = std::function<void(const QString& condition)>;

    ShowConditionWatcher(ConditionsData& conditions, Action fulfilled)
        : _conditions(conditions), _fulfilled(std::move(fulfilled)) {}

    /// Watches the conditions with these names. Unknown names are logged and skipped.
    void watch(const QStringList& names);

private:
    void watchOne(const QString& name);

    ConditionsData& _conditions;
    Action _fulfilled;
    std::map<QString, Subscription> _watched;
};

}
