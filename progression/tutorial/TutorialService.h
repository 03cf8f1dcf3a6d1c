#pragma once

#include "state/features/TutorialsData.h"

#include <map>

namespace Quillmere {

class ConditionsData;
class ConfigService;
class KingdomDataRepository;
class MessagingService;
class RewardService;
class TutorialFactory;
class TutorialTemplateRepository;

/// How a step is shown.
struct TutorialDisplay {
    /// Whether the step appears without the delay of its template.
    bool ShowInstantly = false;
    /// Whether the step blocks controls, gives presents and moves the camera.
    bool ApplyTutorialEffects = true;
    /// Whether the step closes when it is solved. A step that is shown again stays until the player closes it.
    bool CloseOnSolved = true;
};

/// Leads new players from step to step. A step is shown when its condition is fulfilled. The newest step is active, and
/// covers the older ones, which wait.
class TutorialService {
public:
    using Tutorial = TutorialsData::Tutorial;

    TutorialService(TutorialFactory& views, TutorialTemplateRepository& templates, KingdomDataRepository& kingdom,
                    MessagingService& messages, RewardService& rewards, ConfigService& config,
                    ConditionsData& conditions);

    /// Makes a record for every step that has none, and lets the unsolved steps wait for their conditions.
    void InitTutorials();

    void ShowTutorial(const Tutorial& step, TutorialDisplay display = {});
    void SolveTutorial(const Tutorial& step);
    void SolveTutorials();
    /// Takes a step off the screen's stack. Throws when it isn't there.
    void RemoveTutorial(const Tutorial& step);

    /// Shows the last important step once more, solved or not. Throws when there was none.
    void RequestKeyTutorialDisplay();
    /// Whether the last step is solved and no goal is left.
    bool isOver() const;

private:
    void matchRecordsWithTemplates();
    void passWhatWasPlayed();
    void waitFor(const Tutorial& step);
    void RequestTutorialDisplay(const Tutorial& step);
    void CreateTutorialView(const Tutorial& step, TutorialDisplay display);
    void giveRewardOfLastStep();
    bool isDone(const Tutorial& step) const;
    bool isQueued(const Tutorial& step) const;
    bool isFulfilled(const QString& condition) const;

    TutorialFactory& _views;
    TutorialTemplateRepository& _templates;
    MessagingService& _messages;
    const RewardService& _rewards;
    const ConfigService& _config;
    ConditionsData& _conditions;
    TutorialsData& _tutorials;
    /// The subscription of each step to its condition: first to the one that shows it, then to the one that solves it.
    std::map<const TutorialData*, Subscription> _waiting;
};

}
