#pragma once

namespace Quillmere {

class ConditionKinds;
class Container;

/// Binds the conditions and gates of the shipped content.
void installConditions(Container& game);

/// All kinds that content can ask for. Features add theirs here.
ConditionKinds gameConditions();

void addProducerConditions(ConditionKinds& kinds);
void addTownConditions(ConditionKinds& kinds);
void addSceneConditions(ConditionKinds& kinds);
void addInterfaceConditions(ConditionKinds& kinds);

}
