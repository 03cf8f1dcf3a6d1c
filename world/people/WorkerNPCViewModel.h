#pragma once

#include "world/people/Walker.h"

#include <QVariantList>

namespace Quillmere {

struct Waypoint;

/// A worker who appears, walks along one path and disappears at its end.
class WorkerNPCViewModel : public Walker {
    Q_OBJECT
    QML_ELEMENT
    /// The path, which begins where the worker appears.
    Q_PROPERTY(QList<QVector3D> path MEMBER _path)
public:
    void Construct(Tweens& tweens, Random& random) { useServices(tweens, random); }

    void MoveAlongPath(std::vector<QVector3D> positions);
    void MoveFromWaypointToTargetWaypoint(const Waypoint& start, const Waypoint& target);
    void SetPosition(const Waypoint& waypoint);

    /// The look calls this when the worker is no longer visible.
    Q_INVOKABLE void removeAnimationFinished();

signals:
    void spawn();
    void remove();

protected:
    INJECT(WorkerNPCViewModel)
    void started() override;

private:
    QList<QVector3D> _path;
    static constexpr float spawnRotation = -96;
};

}
