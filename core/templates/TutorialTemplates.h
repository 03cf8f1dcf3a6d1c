#pragma once

#include "engine/data/Describe.h"
#include "engine/data/Json.h"
#include "engine/data/OrderedMap.h"

namespace Quillmere {

/// One step of the tutorial. Its conditions are given by name. A step without a condition that solves it ends when its
/// view says so.
struct TutorialTemplate {
    /// Seconds from the start of the step to its view, and from hiding the view to its end.
    float TimeTillDisplay = 0;
    float TimeTillDistroyAfterHideCommand = 1;
    QString InvokeCondition;
    QString SolveCondition;
    /// The conditions that replace these two in a game without adverts.
    QString InvokeConditionWithoutAds;
    QString SolveConditionWithoutAds;
    /// The look of the step.
    QString ViewArchetype = "TutorialPopupLook";
    QString TextLocalisationKey;
    bool KeyTutorial = false;
    /// The additional actions of the step: the kind of each part, and the members that content sets for it.
    OrderedMap<QString, Json> Components;

    DESCRIBE(TimeTillDisplay, TimeTillDistroyAfterHideCommand, InvokeCondition, SolveCondition,
             InvokeConditionWithoutAds, SolveConditionWithoutAds, ViewArchetype, TextLocalisationKey, KeyTutorial,
             Components)
};

struct TutorialTemplates {
    OrderedMap<QString, TutorialTemplate> Templates;
};

}
