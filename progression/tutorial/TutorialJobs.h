#pragma once

#include "engine/events/Listener.h"
#include "engine/routines/Routine.h"

#include <deque>
#include <functional>
#include <list>

namespace Quillmere {

class Lifecycle;

/// What a step has begun and must not be lost, such as a present that is still on its way. It goes on when the step is
/// over. When the game pauses or ends before it is done, the rest is done at once.
class TutorialJobs : public Listener {
public:
    struct Deed {
        /// Seconds after the one before.
        double delay = 0;
        std::function<void()> act;
        /// Only to be looked at: left out when there is no time.
        bool isShow = false;
    };
    using Job = std::deque<Deed>;

    TutorialJobs(Routines& routines, Lifecycle& lifecycle);

    void start(Job job);
    void finish();

private:
    Routine run(std::list<Job>::iterator job);

    std::list<Job> _jobs;
    RoutineOwner _routines;
};

}
