#pragma once

#include "core/conditions/ConditionKinds.h"

namespace Quillmere {

/// Binds the conditions and gates of the shipped content.
void installConditions(Container& game);

/// All kinds that content can ask for. Features add theirs here.
ConditionKinds gameConditions();

void addProducerConditions(ConditionKinds& kinds);
void addTownConditions(ConditionKinds& kinds);
void addSceneConditions(ConditionKinds& kinds);
void addInterfaceConditions(ConditionKinds& kinds);
void addActionEventConditions(ConditionKinds& kinds);
void addTutorialConditions(ConditionKinds& kinds);

}
