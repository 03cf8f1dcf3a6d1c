/*
 * Sends a villager from waypoint to waypoint along random paths. A queue of three to five paths is
 * walked one after another: startPath() takes the front one, and its end calls reach(), which
 * starts the next or, once the queue is empty, refills it and pauses. The last path walked is
 * kept, so that the next choice can avoid its way back.
 */
#include "world/people/NPCViewModel.h"

#include "engine/device/DevDebug.h"

namespace Quillmere {

void NPCViewModel::enabled() { start(beginAtWaypoint()); }

Routine NPCViewModel::beginAtWaypoint() {
    const Waypoint* first = nullptr;
    // The search is repeated until the handler is set and a waypoint is found; until then the
    // villager does not set off.
    co_await until([&] {
        if (!_waypointHandler) return false;
        first = _waypointHandler->waypoint(_startWaypoint);
        if (!first) first = _waypointHandler->GetClosestWaypoint(position());
        return first != nullptr;
    });
    standAt(first->Position);
    enqueuePaths(first, nullptr);
    startPath(*first);
}

void NPCViewModel::enqueuePaths(const Waypoint* start, const Path* previous) {
    for (int count = random().rounded(minQueueLength, maxQueueLength); count > 0; --count) {
        const Path* path = start->GetRandomPath(previous, random());
        if (!path) return DevDebug::LogWarning("NPC has reached a Waypoint which has no outgoing Paths!");
        _queuedPaths.push_back(path);
        // Each path is chosen from the end of the one before, which keeps the queue a connected
        // way.
        start = path->Waypoints.back();
        previous = path;
    }
}

void NPCViewModel::startPath(const Waypoint& start) {
    if (_queuedPaths.empty()) {
        qWarning("There are no paths left in the queue.");
        enqueuePaths(&start, _lastPath);
    }
    if (_queuedPaths.empty()) {
        halt();
        return DevDebug::LogWarning("NPC has reached a waypoint which has no outgoing paths!");
    }
    _lastPath = _queuedPaths.front();
    _queuedPaths.pop_front();
    // After a pause with three paths queued, the eases are InSine, Linear and OutSine, so the
    // speed changes only next to the pauses.
    const auto ease = std::exchange(_wasWaiting, false) ? QEasingCurve::InSine
                      : _queuedPaths.empty()            ? QEasingCurve::OutSine
                                                        : QEasingCurve::Linear;
    auto positions = _lastPath->CreateActualPath(random());
    positions.erase(positions.begin()); // the first one is its present position
    walkAlong(std::move(positions), ease, [this] { reach(*_lastPath->Waypoints.back()); });
}

void NPCViewModel::reach(const Waypoint& target) {
    if (!isActive()) return;
    if (!_queuedPaths.empty()) return startPath(target);
    halt();
    if (target.Paths.empty()) return DevDebug::LogWarning("NPC has reached a waypoint which has no outgoing paths!");
    enqueuePaths(&target, _lastPath);
    stopRoutines();
    start(pauseAt(target));
}

Routine NPCViewModel::pauseAt(const Waypoint& target) {
    co_await seconds(random().between(minIdleDuration, maxIdleDuration));
    _wasWaiting = true;
    startPath(target);
}

}
