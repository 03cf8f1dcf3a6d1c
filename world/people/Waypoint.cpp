/*
 * Chooses among the paths that leave a waypoint and turns a path into positions to walk. Paths are
 * compared by the waypoints they pass, so a way back is recognised by the same pointers in
 * opposite order.
 */
#include "world/people/Waypoint.h"

#include "engine/random/Random.h"

#include <algorithm>

namespace Quillmere {

std::vector<QVector3D> Path::CreateActualPath(Random& random) const {
    const auto scatter = [&] { return float(random.between(-areaRadius, areaRadius)); };
    std::vector<QVector3D> positions;
    for (const Waypoint* waypoint : Waypoints)
        positions.push_back(waypoint->Position + QVector3D(scatter(), 0, scatter()));
    return positions;
}

bool Path::IsEqual(const Path* path, bool backward) const {
    // No previous path, as at the start of a walk, rules nothing out.
    if (!path) return false;
    return backward ? std::ranges::equal(Waypoints.rbegin(), Waypoints.rend(), path->Waypoints.begin(),
                                         path->Waypoints.end())
                    : Waypoints == path->Waypoints;
}

const Path* Waypoint::GetRandomPath(const Path* previous, Random& random) const {
    if (Paths.empty()) return nullptr;
    const std::size_t count = Paths.size();
    std::size_t chosen = count > 1 ? std::size_t(random.rounded(0, double(count - 1))) : 0;
    // With two paths and the way back chosen at index 0, index 1 is taken. The limit ends the
    // search when the way back is the only path: with a count of 1, index 0 steps to 0 and is
    // returned.
    for (std::size_t tries = 0; tries < count && Paths[chosen]->IsReverse(previous); ++tries)
        chosen = (chosen + 1) % count;
    return Paths[chosen].get();
}

const Path* Waypoint::GetPathByTargetWaypoint(const Waypoint* target) const {
    const auto found = std::ranges::find_if(Paths, [&](const auto& path) { return path->Waypoints.back() == target; });
    return found == Paths.end() ? nullptr : found->get();
}

}
