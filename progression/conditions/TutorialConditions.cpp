#include "core/messages/MessageKeys.h"
#include "progression/conditions/ConditionInstaller.h"
#include "progression/conditions/GameCondition.h"

namespace Quillmere {
namespace {

/// A condition that is true once a step of the tutorial is solved, or, when inverted, as long as it isn't.
struct TutorialFinishedCondition : GameCondition {
    using GameCondition::GameCondition;

    QString _tutorialToFinishTemplate;
    bool _finishTutorial = true;
    DESCRIBE(_tutorialToFinishTemplate, _finishTutorial)

    void Activate() override {
        const auto& steps = kingdom().TutorialsData->TutorialDatas;
        const bool isSolved =
            std::ranges::any_of(steps, [this](const auto& step) { return isMeant(*step) && step->Solved; });
        SetConditionFulfilled(isSolved == _finishTutorial);
        on(TutorialEvents::TutorialStepFinished, [this](const TutorialData& step) {
            if (isMeant(step)) SetConditionFulfilled(_finishTutorial);
        });
    }
    bool isMeant(const TutorialData& step) const { return step.TemplateID == _tutorialToFinishTemplate; }
};

}

void addTutorialConditions(ConditionKinds& kinds) { kinds.add<TutorialFinishedCondition>(); }

}
