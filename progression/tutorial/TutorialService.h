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
    /// Without the delay that designers gave it.
    bool ShowInstantly = false;
    /// It blocks controls, gives presents and moves the camera.
    bool ApplyTutorialEffects = true;
    /// It goes when it is solved. One that is shown again stays until the player closes it.
    bool CloseOnSolved = true;
};

/// Leads new players from step to step. A step is shown when its condition says so. The newest one is active, those
/// that it covers wait beneath it.
class TutorialService {
public:
    using Tutorial = TutorialsData::Tutorial;

    TutorialService(TutorialFactory& views, TutorialTemplateRepository& templates, KingdomDataRepository& kingdom,
                    MessagingService& messages, RewardService& rewards, ConfigService& config,
                    ConditionsData& conditions);

    /// Has a record for every step that there is, and lets those that are not solved wait for their condition.
    void InitTutorials();

    void ShowTutorial(const Tutorial& step, TutorialDisplay display = {});
    void SolveTutorial(const Tutorial& step);
    void SolveTutorials();
    /// Takes a step off the screen's stack. Throws when it isn't there.
    void RemoveTutorial(const Tutorial& step);

    /// Shows the last important step once more, solved or not. Throws when there was none.
    void RequestKeyTutorialDisplay();
    /// The last step is solved, and no goal is left.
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
    /// What each step waits for: first to be shown, then to be solved.
    std::map<const TutorialData*, Subscription> _waiting;
};

}
