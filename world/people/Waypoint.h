#pragma once

#include <QString>
#include <QVector3D>

#include <memory>
#include <vector>

namespace Quillmere {

class Random;
struct Waypoint;

/// A way from one waypoint over others to the last one.
struct Path {
    /// The largest distance on either axis at which a person passes a waypoint, so that not all take the same line.
    static constexpr float areaRadius = 0.65f;

    std::vector<const Waypoint*> Waypoints;

    std::vector<QVector3D> CreateActualPath(Random& random) const;
    /// Whether the path has the same waypoints, in the same or in opposite order.
    bool IsEqual(const Path* path, bool backward) const;
    bool IsReverse(const Path* path) const { return IsEqual(path, true); }
};

/// A crossing or an end of the streets, in the axes of the scene, with the paths that start there.
struct Waypoint {
    QString Name;
    QVector3D Position;
    std::vector<std::unique_ptr<Path>> Paths;

    /// A random path that does not lead straight back, unless there is no other. Null without any path.
    const Path* GetRandomPath(const Path* previous, Random& random) const;
    const Path* GetPathByTargetWaypoint(const Waypoint* target) const;
};

}
