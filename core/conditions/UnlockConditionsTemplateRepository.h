#pragma once

#include "core/conditions/ConditionsData.h"

#include <functional>

namespace Quillmere {

/// Finds the conditions that open the gates of features, controls and panels. It stores nothing: the gates ship with
/// the content.
class UnlockConditionsTemplateRepository {
public:
    UnlockConditionsTemplateRepository(const ConditionTemplates& templates, ConditionsData& conditions)
        : _templates(templates), _conditions(conditions) {}

    /// The condition that opens the gate, or null when it is always open. Throws when content has no entry for the
    /// gate.
    Condition* GetUnlockConditionByUnlockConditionType(UnlockConditionType type) const;

    bool isOpen(UnlockConditionType type) const;
    /// Calls the function once: now when the gate is open, or else when it opens, unless the handle ends before.
    [[nodiscard]] Subscription whenOpen(UnlockConditionType type, std::function<void()> open) const;

private:
    const ConditionTemplates& _templates;
    ConditionsData& _conditions;
};

}
