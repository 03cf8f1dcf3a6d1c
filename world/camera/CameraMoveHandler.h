#pragma once

#include "engine/events/Event.h"
#include "engine/frame/Tween.h"
#include "engine/world/Camera.h"
#include "world/camera/CameraMoveArea.h"

namespace Quillmere {

/// Moves the camera over the ground. Gestures move it step by step, with growing resistance beyond the border of its
/// area; when they end, it returns to the border. The game itself moves it directly to a place.
class CameraMoveHandler : public Listener {
public:
    struct Settings {
        bool MayMoveVerticle = true; ///< off: only up and down the map
        float TweenSpeed = 0.25f;    ///< seconds
        float HardBorderOffset = 50; ///< how far beyond the border gestures can move the camera
        QEasingCurve DefaultTweenMode = QEasingCurve::OutSine;
        bool EnableBounceFromBorder = false;
        float BorderHitSpeedReduction = 0.5f;
    };

    CameraMoveHandler(const Settings& settings, Tweens& tweens, Camera& camera);

    void SetMoveArea(ICameraMoveArea* area) { _moveArea = area; }

    void LateTick();

    void MoveBy(QVector3D delta);
    void MoveTo(const QVector3D& position);
    void CancelMoveTo();

    const QVector3D& TargetPosition() const { return _targetPosition; }

    void SetSnapToSoftBorder(bool snap) { _snapToSoftBorder = snap; }
    void SetBounceFormBorder(bool bounce);

    /// Sets the duration of the next move; with 0 it happens at once.
    void SetTweenSpeed(float seconds) { _tweenSpeed = seconds; }
    void SetEaseMode(const QEasingCurve& ease) { _easeMode = ease; }
    float DefaultTweenSpeed() const { return _settings.TweenSpeed; }
    const QEasingCurve& DefaultEaseMode() const { return _settings.DefaultTweenMode; }

    Event<> OnTargetPositionChange;

private:
    void noteBorderCrossing();
    void setTargetPosition(const QVector3D& position);
    QVector3D bounced(QVector3D delta) const;

    const Settings _settings;
    Tweens& _tweens;
    Camera& _camera;
    ICameraMoveArea* _moveArea = nullptr;

    QVector3D _targetPosition = _camera.lookAtTarget();
    QVector3D _intendedTargetPos = _targetPosition; ///< the target of the gestures
    Tween _currentTween;
    float _tweenSpeed = _settings.TweenSpeed;
    QEasingCurve _easeMode = _settings.DefaultTweenMode;
    bool _movingToTarget = false;
    bool _snapToSoftBorder = false;

    bool _bounceFromBorder = true;
    bool _targetWithinBorder = true;
    std::vector<QVector3D> _reflectionNormals; ///< one for each border crossed since the bounce was last switched
};

}
