/*
 * Lets a worker appear, walk one path and vanish. The end takes two steps: arrival emits remove(),
 * and the object is destroyed only when removeAnimationFinished() is called, so that the look can
 * still show the departure.
 */
#include "world/people/WorkerNPCViewModel.h"

#include "engine/scene/Stage.h"
#include "world/people/Waypoint.h"

namespace Quillmere {

void WorkerNPCViewModel::started() {
    // An empty path has no front() to stand on, and begin() + 1 would lie past its end.
    if (_path.isEmpty()) return;
    standAt(_path.front());
    face(spawnRotation);
    emit spawn();
    MoveAlongPath({_path.begin() + 1, _path.end()});
}

void WorkerNPCViewModel::MoveAlongPath(std::vector<QVector3D> positions) {
    walkAlong(std::move(positions), QEasingCurve::Linear, [this] {
        halt();
        emit remove();
    });
}

void WorkerNPCViewModel::MoveFromWaypointToTargetWaypoint(const Waypoint& start, const Waypoint& target) {
    const Path* path = start.GetPathByTargetWaypoint(&target);
    if (!path) return;
    auto positions = path->CreateActualPath(random());
    // The first position is dropped, because walkAlong() puts the present one in front.
    positions.erase(positions.begin());
    MoveAlongPath(std::move(positions));
}

void WorkerNPCViewModel::SetPosition(const Waypoint& waypoint) { standAt(waypoint.Position); }

void WorkerNPCViewModel::removeAnimationFinished() { stage().frames().destroy(object()); }

}
