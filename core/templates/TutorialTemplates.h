#pragma once

#include "engine/data/Describe.h"
#include "engine/data/Json.h"
#include "engine/data/OrderedMap.h"

namespace Quillmere {

/// One step of the tutorial. Conditions are named; a step without one to solve it ends by its view.
struct TutorialTemplate {
    /// Seconds from the start of the step to its view, and from hiding the view to its end.
    float TimeTillDisplay = 0;
    float TimeTillDistroyAfterHideCommand = 1;
    QString InvokeCondition;
    QString SolveCondition;
    /// What takes their place in a game without adverts.
    QString InvokeConditionWithoutAds;
    QString SolveConditionWithoutAds;
    /// The look of the step.
    QString ViewArchetype = "TutorialPopupLook";
    QString TextLocalisationKey;
    bool KeyTutorial = false;
    /// What the step does besides showing itself: the kinds of its parts, and what designers set of each.
    OrderedMap<QString, Json> Components;

    DESCRIBE(TimeTillDisplay, TimeTillDistroyAfterHideCommand, InvokeCondition, SolveCondition,
             InvokeConditionWithoutAds, SolveConditionWithoutAds, ViewArchetype, TextLocalisationKey, KeyTutorial,
             Components)
};

struct TutorialTemplates {
    OrderedMap<QString, TutorialTemplate> Templates;
};

}
