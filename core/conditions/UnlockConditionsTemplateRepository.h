#pragma once

#include "core/conditions/ConditionsData.h"

#include <functional>

namespace Quillmere {

/// The gates in front of features, controls and panels.
class UnlockConditionsTemplateRepository {
public:
    UnlockConditionsTemplateRepository(const ConditionTemplates& templates, ConditionsData& conditions)
        : _templates(templates), _conditions(conditions) {}

    /// None when the gate waits for nothing. Throws when designers have not decided about it.
    Condition* GetUnlockConditionByUnlockConditionType(UnlockConditionType type) const;

    bool isOpen(UnlockConditionType type) const;
    /// Calls the function once: now when the gate is open, or else when it opens, unless the handle ends before.
    [[nodiscard]] Subscription whenOpen(UnlockConditionType type, std::function<void()> open) const;

private:
    const ConditionTemplates& _templates;
    ConditionsData& _conditions;
};

}
