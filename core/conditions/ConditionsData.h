#pragma once

#include "core/conditions/ConditionKinds.h"
#include "core/conditions/ConditionTemplates.h"

#include <QHash>

namespace Quillmere {

/// The conditions of the running game by name. Each is made when it is first asked for.
class ConditionsData {
public:
    ConditionsData(const ConditionTemplates& templates, const ConditionKinds& kinds, Container& services)
        : _templates(templates), _kinds(kinds), _services(services) {}

    /// Throws when there is no condition of this name.
    Condition& at(const QString& name);

private:
    const ConditionTemplates& _templates;
    const ConditionKinds& _kinds;
    Container& _services;
    std::map<QString, std::unique_ptr<Condition>> _conditions;
};

}
