#include "engine/routines/Routine.h"

#include "engine/events/Guard.h"

namespace Quillmere {

void RoutineRun::resume() {
    const auto held = shared_from_this();
    wait = nullptr;
    running = true;
    innermost.resume();
    running = false;
    if (error) guarded([this] { std::rethrow_exception(std::exchange(error, nullptr)); });
    if (stopped || root.done()) stop();
}

void RoutineRun::stop() {
    stopped = true;
    // A routine that stops itself still runs on to its next wait.
    if (running || ended()) return;
    wait = nullptr;
    std::exchange(root, nullptr).destroy();
}

void Wait::begin(RoutineRun& run, std::coroutine_handle<> awaiting) {
    run.innermost = awaiting;
    run.wait = this;
    _begunInFrame = run.scheduler->time().number;
    begun(*run.scheduler);
}

TimeWait seconds(double count) {
    return {count, [](const Routines& routines) { return routines.time().sinceStart; }};
}

TimeWait realSeconds(double count) {
    return {count, [](const Routines& routines) { return routines.clock().seconds(); }};
}

Routines::~Routines() {
    for (const auto& run : std::exchange(_runs, {}))
        run->stop();
}

RoutineHandle Routines::start(Routine routine) {
    const auto run = add(std::move(routine));
    run->resume();
    return RoutineHandle(run);
}

std::shared_ptr<RoutineRun> Routines::add(Routine routine) {
    auto run = std::make_shared<RoutineRun>();
    run->scheduler = this;
    run->root = run->innermost = std::exchange(routine._handle, nullptr);
    Routine::Handle::from_address(run->root.address()).promise().run = run.get();
    _runs.push_back(run);
    return run;
}

void Routines::run(Wait::Stage stage) {
    const auto isAsked = [&](const RoutineRun& run) {
        if (!run.wait || run.wait->_stage != stage) return false;
        return stage != Wait::Stage::Frame || run.wait->_begunInFrame != _time.number;
    };
    const std::size_t count = _runs.size();
    for (std::size_t i = 0; i < count && i < _runs.size(); ++i) {
        RoutineRun& run = *_runs[i];
        if (!isAsked(run)) continue;
        // The condition lives in the frame of its routine. When it stops that routine, the frame must not be freed
        // before the condition returns.
        std::optional<bool> isOver;
        run.running = true;
        guarded([&] { isOver = run.wait->over(*this); });
        run.running = false;
        if (run.stopped || !isOver)
            run.stop();
        else if (*isOver)
            run.resume();
    }
    if (stage == Wait::Stage::EndOfFrame) std::erase_if(_runs, [](const auto& run) { return run->ended(); });
}

RoutineHandle RoutineOwner::start(Routine routine) {
    std::erase_if(_started, [](const RoutineHandle& handle) { return !handle.running(); });
    const auto run = _routines.add(std::move(routine));
    // Listed before it runs, for its first part may stop it or destroy this owner.
    _started.emplace_back(run);
    run->resume();
    return RoutineHandle(run);
}

void RoutineOwner::stopAll() {
    for (const RoutineHandle& handle : std::exchange(_started, {}))
        handle.stop();
}

}
