#pragma once

#include "engine/scene/Component.h"
#include "world/people/Waypoint.h"

#include <QVariantList>

namespace Quillmere {

/// The streets of a town, for those who walk them.
class WaypointHandler : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Where the waypoints are: x and z of each.
    Q_PROPERTY(QVariantList places MEMBER _places)
    /// Each names some waypoints by their number, and is walked both ways.
    Q_PROPERTY(QVariantList streets MEMBER _streets)
public:
    void Construct();

    /// The waypoint of this number, or none.
    const Waypoint* waypoint(int number) const { return find(number); }
    /// Of those from which a path leads on; none if there is none.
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
