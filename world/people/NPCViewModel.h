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
    /// How many paths it walks between two pauses.
    Q_PROPERTY(int minQueueLength MEMBER _minQueueLength)
    Q_PROPERTY(int maxQueueLength MEMBER _maxQueueLength)
    /// Seconds.
    Q_PROPERTY(float minIdleDuration MEMBER _minIdleDuration)
    Q_PROPERTY(float maxIdleDuration MEMBER _maxIdleDuration)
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
    int _minQueueLength = 3;
    int _maxQueueLength = 5;
    float _minIdleDuration = 2;
    float _maxIdleDuration = 4;
};

}
