/*
 * Looks up which town and level a gate's condition waits for, once, when the component is
 * constructed, and offers them to the look.
 */
#include "ui/buttons/GateGoal.h"

#include "core/conditions/UnlockConditionsTemplateRepository.h"
#include "core/templates/TemplateRepositories.h"

namespace Quillmere {

void GateGoal::Construct(const UnlockConditionsTemplateRepository* gates, const TownTemplateRepository* towns) {
    // Either repository may be null. Then, as with a condition that has no town goal, the key
    // stays empty, the level stays 0 and no signal is emitted.
    if (!gates || !towns || _type == UnlockConditionType::Unset) return;
    const Condition* condition = gates->GetUnlockConditionByUnlockConditionType(_type);
    const auto goal = condition ? condition->townGoal() : std::nullopt;
    if (!goal) return;
    if (const TownTemplate* town = towns->GetTemplateOfLocation(goal->town)) _townKey = town->NameLocalisationKey;
    _level = goal->level;
    emit changed();
}

}
