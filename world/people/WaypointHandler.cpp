/*
 * Builds the network of waypoints and paths from two plain lists. Construct() makes the waypoints
 * first, since paths point to them, then passes each street to addPath() forwards and backwards.
 * The handler owns the waypoints and each waypoint owns the paths that start there, so pointers
 * handed out last no longer than the handler.
 */
#include "world/people/WaypointHandler.h"

#include "engine/device/DevDebug.h"

#include <algorithm>

namespace Quillmere {

void WaypointHandler::Construct() {
    for (const QVariant& each : _places) {
        const QVariantList place = each.toList();
        _waypoints.push_back(std::make_unique<Waypoint>());
        _waypoints.back()->Name = QString("Waypoint %1").arg(_waypoints.size() - 1);
        _waypoints.back()->Position = {place.value(0).toFloat(), 0, place.value(1).toFloat()};
    }
    for (const QVariant& street : _streets) {
        const QVariantList numbers = street.toList();
        addPath(numbers);
        addPath({numbers.rbegin(), numbers.rend()});
    }
}

Waypoint* WaypointHandler::find(int number) const {
    return number >= 0 && number < std::ssize(_waypoints) ? _waypoints[std::size_t(number)].get() : nullptr;
}

void WaypointHandler::addPath(const QVariantList& numbers) {
    auto path = std::make_unique<Path>();
    // Unknown numbers are dropped: with three waypoints, [0, 7, 1] becomes a path from 0 to 1. An
    // unknown first number rejects the path, for no waypoint could hold it.
    for (const QVariant& number : numbers)
        if (const Waypoint* waypoint = find(number.toInt())) path->Waypoints.push_back(waypoint);
    Waypoint* start = numbers.isEmpty() ? nullptr : find(numbers.front().toInt());
    if (!start || path->Waypoints.size() < 2)
        return DevDebug::LogWarning("Removed an invalid Waypoint from Path at Waypoint: " + (start ? start->Name : ""));
    // Only the same order counts as known. A street listed again in reverse adds nothing, as both
    // of its directions are there already.
    const bool known =
        std::ranges::any_of(start->Paths, [&](const auto& other) { return path->IsEqual(other.get(), false); });
    if (!known) start->Paths.push_back(std::move(path));
}

const Waypoint* WaypointHandler::GetClosestWaypoint(const QVector3D& position) const {
    const Waypoint* closest = nullptr;
    const auto distanceOf = [&](const Waypoint& waypoint) { return (waypoint.Position - position).lengthSquared(); };
    // At equal distances the earlier waypoint stays.
    for (const auto& waypoint : _waypoints)
        if (!waypoint->Paths.empty() && (!closest || distanceOf(*waypoint) < distanceOf(*closest)))
            closest = waypoint.get();
    return closest;
}

}
