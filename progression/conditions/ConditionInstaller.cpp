#include "progression/conditions/ConditionInstaller.h"

#include "core/conditions/ConditionSet.h"
#include "core/conditions/UnlockConditionsTemplateRepository.h"

namespace Quillmere {

void installConditions(Container& game) {
    game.value(ConditionTemplates::read());
    game.value(gameConditions());
    game.single<ConditionsData>();
    game.single<UnlockConditionsTemplateRepository>();
}

ConditionKinds gameConditions() {
    ConditionKinds kinds;
    kinds.add<ConditionSet, OrConditionSet, UnsolvableCondition>();
    addProducerConditions(kinds);
    addTownConditions(kinds);
    addSceneConditions(kinds);
    addInterfaceConditions(kinds);
    addActionEventConditions(kinds);
    addTutorialConditions(kinds);
    return kinds;
}

}
