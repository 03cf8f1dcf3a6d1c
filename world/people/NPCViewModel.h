#pragma once

#include "world/people/Walker.h"
#include "world/people/WaypointHandler.h"

#include <deque>

namespace Quillmere {

/// A villager who walks through the streets of the town, with pauses.
class NPCViewModel : public Walker {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Quillmere::WaypointHandler* waypointHandler MEMBER _waypointHandler)
    /// The number of the waypoint where the villager starts; the closest one if this number does not exist.
    Q_PROPERTY(int startWaypoint MEMBER _startWaypoint)
public:
    void Construct(Tweens& tweens, Random& random) { useServices(tweens, random); }

protected:
    INJECT(NPCViewModel)
    void enabled() override;

private:
    Routine beginAtWaypoint();
    void enqueuePaths(const Waypoint* start, const Path* previous);
    void startPath(const Waypoint& start);
    void reach(const Waypoint& target);
    Routine pauseAt(const Waypoint& target);

    WaypointHandler* _waypointHandler = nullptr;
    std::deque<const Path*> _queuedPaths;
    const Path* _lastPath = nullptr;
    bool _wasWaiting = false;
    int _startWaypoint = -1;
    static constexpr int minQueueLength = 3; ///< paths between two pauses
    static constexpr int maxQueueLength = 5;
    static constexpr float minIdleDuration = 2; ///< seconds
    static constexpr float maxIdleDuration = 4;
};

}
