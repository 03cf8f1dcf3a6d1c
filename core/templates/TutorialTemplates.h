#pragma once

#include "engine/data/Describe.h"
#include "engine/data/OrderedMap.h"

namespace Quillmere {

/// One step of the tutorial. Conditions are named; a step without one to solve it ends by its view.
struct TutorialTemplate {
    /// Seconds from the start of the step to its view, and from hiding the view to its end.
    float TimeTillDisplay = 0;
    float TimeTillDistroyAfterHideCommand = 1;
    QString InvokeCondition;
    QString SolveCondition;
    /// The look of the step.
    QString ViewArchetype;
    QString TextLocalisationKey;
    bool KeyTutorial = false;

    DESCRIBE(TimeTillDisplay, TimeTillDistroyAfterHideCommand, InvokeCondition, SolveCondition, ViewArchetype,
             TextLocalisationKey, KeyTutorial)
};

struct TutorialTemplates {
    OrderedMap<QString, TutorialTemplate> Templates;
};

}
