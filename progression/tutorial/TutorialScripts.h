#pragma once

#include "core/templates/Kinds.h"
#include "engine/data/Json.h"
#include "engine/events/Listener.h"
#include "engine/routines/Routine.h"

#include <list>

namespace Quillmere {

class Lifecycle;
class TutorialViewModel;

/// One thing that a script can do. `TutorialActions.cpp` has them all.
class TutorialAction {
public:
    virtual ~TutorialAction() = default;
    virtual void act() const = 0;
    /// Whether the action only shows something. Such an action is left out when the game pauses or ends before its
    /// time.
    virtual bool isShow() const { return false; }
    void describe(Members&) {}
};
using TutorialActionKinds = Kinds<TutorialAction>;

/// Plays the scripts of steps. Content says what happens at which event of the step's view, and how many seconds after
/// it:
///
///     "WelcomeTutorialViewModel": [
///         {"At": "Closing", "After": 2, "Do": "FocusProducer", "_producerType": "FarmTutorial"}
///     ]
///
/// An action is also done when its step is gone by then. When the game pauses or ends before its time, it is done at
/// once.
class TutorialScripts : public Listener {
public:
    TutorialScripts(Container& game, const TutorialActionKinds& kinds, Routines& routines, Lifecycle& lifecycle);

    void follow(TutorialViewModel& step, const Json::List& script);
    void finish();

private:
    using Action = std::shared_ptr<const TutorialAction>;

    Routine play(double delay, std::list<Action>::iterator action);

    Container& _game;
    const TutorialActionKinds& _kinds;
    std::list<Action> _toCome;
    RoutineOwner _routines;
};

}
