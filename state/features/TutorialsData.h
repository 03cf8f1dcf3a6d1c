#pragma once

#include "core/configuration/RewardConfig.h"
#include "core/observable/Observable.h"

namespace Quillmere {

struct TutorialTemplate;

/// One step of the tutorial.
class TutorialData : public ObservableObject {
public:
    static constexpr RecordLayout Layout{"TutorialData", 1};
    struct ObservableOptions {
        static inline const QString ActiveChanged = QStringLiteral("ActiveChanged");
        static inline const QString SolvedChanged = QStringLiteral("SolvedChanged");
    };

    /// An empty record, to be filled from its stored form.
    TutorialData() = default;
    explicit TutorialData(const QString& templateId) : TemplateID(templateId) {}

    QString TemplateID;
    /// Whether the step has been shown at least once.
    bool InvokedBefore = false;
    Observable<bool> Solved{this, ObservableOptions::SolvedChanged};
    /// Whether the step is on screen now.
    Observable<bool> Active{this, ObservableOptions::ActiveChanged};
    const TutorialTemplate* Template = nullptr;

    void describe(Members& members) {
        members("TemplateID", TemplateID);
        members("InvokedBefore", InvokedBefore);
        members("_solved", Solved);
    }
};

/// The player's progress in the tutorial.
class TutorialsData : public ObservableObject {
public:
    static constexpr auto SerializationKey = "TutorialsData";
    static constexpr RecordLayout Layout{"TutorialsData", 2};
    struct ObservableOptions {
        static inline const QString CurrentKeyTutorialChanged = QStringLiteral("ActiveKeyTutorialChanged");
        static inline const QString QueuedTutorialsChanged = QStringLiteral("QueuedTutorialsChanged");
        static inline const QString LastTutorialReward = QStringLiteral("LastTutorialReward");
    };
    using Tutorial = std::shared_ptr<TutorialData>;

    TutorialsData() { AddObservableOption(ObservableOptions::QueuedTutorialsChanged); }

    /// The steps in the order in which they were added to the game.
    std::vector<Tutorial> TutorialDatas;
    /// The key step shown last, which can be called up again.
    Observable<Tutorial> CurrentKeyTutorial{this, ObservableOptions::CurrentKeyTutorialChanged};
    Tutorial LastTutorialSolved;
    Observable<std::shared_ptr<const RewardConfig>> LastTutorialReward{this, ObservableOptions::LastTutorialReward};

    /// The steps on screen; the last one is active.
    const std::vector<Tutorial>& QueuedTutorials() const { return _queued; }
    void PushOnQueuedTutorials(const Tutorial& tutorial);
    /// Throws when no step is queued.
    Tutorial PopQueuedTutorial();
    /// Throws when the step is not queued.
    void RemoveInQueuedTutorials(const Tutorial& tutorial);

    void describe(Members& members) {
        members("TutorialDatas", TutorialDatas);
        members("CurrentKeyTutorial", CurrentKeyTutorial);
        if (members.layout >= 2) members("LastTutorialSolved", LastTutorialSolved);
    }

private:
    std::vector<Tutorial> _queued;
};

}
