#pragma once

#include "world/people/Walker.h"

#include <QVariantList>

namespace Quillmere {

struct Waypoint;

/// Somebody who appears, walks one way and is gone at its end.
class WorkerNPCViewModel : public Walker {
    Q_OBJECT
    QML_ELEMENT
    /// The way, from where it appears.
    Q_PROPERTY(QList<QVector3D> path MEMBER _path)
    Q_PROPERTY(float spawnRotation MEMBER _spawnRotation)
public:
    void Construct(Tweens& tweens, Random& random) { useServices(tweens, random); }

    void MoveAlongPath(std::vector<QVector3D> positions);
    void MoveFromWaypointToTargetWaypoint(const Waypoint& start, const Waypoint& target);
    void SetPosition(const Waypoint& waypoint);

    /// The look calls this once nothing is to be seen any more.
    Q_INVOKABLE void removeAnimationFinished();

signals:
    void spawn();
    void remove();

protected:
    INJECT(WorkerNPCViewModel)
    void started() override;

private:
    QList<QVector3D> _path;
    float _spawnRotation = -96;
};

}
