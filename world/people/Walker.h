#pragma once

#include "engine/frame/Tween.h"
#include "engine/random/Random.h"
#include "engine/scene/Component.h"
#include "engine/world/SmoothPath.h"

#include <QVector3D>

namespace Quillmere {

/// A person who walks at an even speed along a curve. The look binds its position to this.
class Walker : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QVector3D position MEMBER _position NOTIFY moved)
    Q_PROPERTY(QVector3D eulerRotation MEMBER _eulerRotation NOTIFY moved)
    Q_PROPERTY(bool walk MEMBER _walk NOTIFY walkChanged)
    /// The speed of the legs' animation; 1 at the usual walking speed.
    Q_PROPERTY(float pace READ pace NOTIFY walkChanged)

public:
    float pace() const { return _walkSpeedToMovementSpeedFactor < 0 ? 1 : walkSpeed / _walkSpeedToMovementSpeedFactor; }

signals:
    void moved();
    void walkChanged();

protected:
    void useServices(Tweens& tweens, Random& random) { _tweens = &tweens, _random = &random; }

    void standAt(const QVector3D& position);
    /// Degrees about the upright axis.
    void face(float turn);
    /// Walks along these positions, from the present one on.
    void walkAlong(std::vector<QVector3D> positions, const QEasingCurve& ease, std::function<void()> arrived);
    void halt();

    Random& random() const { return *_random; }
    const QVector3D& position() const { return _position; }

private:
    void show(const SmoothPath& path, float distance);
    void setWalk(bool walk);

    Tweens* _tweens = nullptr;
    Random* _random = nullptr;
    Tween _tween;
    QVector3D _position;
    QVector3D _eulerRotation;
    bool _walk = false;
    static constexpr float walkSpeed = 3; ///< units a second
    float _walkSpeedToMovementSpeedFactor = 3;
};

}
