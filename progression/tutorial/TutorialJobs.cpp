/*
 * Runs each job as a routine of its own, deed after deed, and does the remaining deeds at once
 * when the game pauses or finish is called.
 */
#include "progression/tutorial/TutorialJobs.h"

#include "engine/events/Guard.h"
#include "engine/window/Lifecycle.h"

namespace Quillmere {

TutorialJobs::TutorialJobs(Routines& routines, Lifecycle& lifecycle) : _routines(routines) {
    lifecycle.pausing.add(this, &TutorialJobs::finish);
}

// The routine keeps a list iterator, which stays valid while other jobs come and go.
void TutorialJobs::start(Job job) { _routines.start(run(_jobs.insert(_jobs.end(), std::move(job)))); }

Routine TutorialJobs::run(std::list<Job>::iterator job) {
    while (!job->empty()) {
        co_await seconds(job->front().delay);
        // Taken out of the job before it acts, so that a later finish doesn't do it again.
        const Deed deed = std::move(job->front());
        job->pop_front();
        guarded(deed.act);
    }
    _jobs.erase(job);
}

void TutorialJobs::finish() {
    // The routines stop first, so that none goes on with a job that is cleared below.
    _routines.stopAll();
    for (const Job& job : std::exchange(_jobs, {}))
        for (const Deed& deed : job)
            if (!deed.isShow) guarded(deed.act);
}

}
