#pragma once

#include "engine/scene/Component.h"
#include "world/people/Waypoint.h"

#include <QVariantList>

namespace Quillmere {

/// The waypoints and paths that the streets of a town consist of.
class WaypointHandler : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The positions of the waypoints, x and z of each.
    Q_PROPERTY(QVariantList places MEMBER _places)
    /// The streets. Each is a list of the numbers of its waypoints, and can be walked in both directions.
    Q_PROPERTY(QVariantList streets MEMBER _streets)
public:
    void Construct();

    /// The waypoint of this number, or none.
    const Waypoint* waypoint(int number) const { return find(number); }
    /// The closest waypoint with at least one path, or null.
    const Waypoint* GetClosestWaypoint(const QVector3D& position) const;

protected:
    INJECT(WaypointHandler)

private:
    Waypoint* find(int number) const;
    void addPath(const QVariantList& numbers);

    QVariantList _places, _streets;
    std::vector<std::unique_ptr<Waypoint>> _waypoints;
};

}
