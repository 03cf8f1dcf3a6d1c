#pragma once

#include "core/conditions/ConditionsData.h"

#include <functional>

namespace Quillmere {

/// Tells once of each condition that becomes true while the game is played. Those that hold already never count.
class ShowConditionWatcher {
public:
    using Action = std::function<void(const QString& condition)>;

    ShowConditionWatcher(ConditionsData& conditions, Action fulfilled)
        : _conditions(conditions), _fulfilled(std::move(fulfilled)) {}

    /// A name that no condition bears is logged and skipped.
    void watch(const QStringList& names);

private:
    void watchOne(const QString& name);

    ConditionsData& _conditions;
    Action _fulfilled;
    std::map<QString, Subscription> _watched;
};

}
