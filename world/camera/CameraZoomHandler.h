#pragma once

#include "core/messages/MessagingService.h"
#include "engine/frame/Curve.h"
#include "engine/frame/Tween.h"
#include "engine/world/Camera.h"
#include "ui/screen/OrientationStateChecker.h"

namespace Quillmere {

/// Holds the distance between camera and ground: 0 is the nearest, 1 the farthest. A gesture may pull it a little
/// beyond, against growing resistance; afterwards it springs back.
class CameraZoomHandler : public Listener {
public:
    struct Settings {
        Curve ZoomCurveY = Curve::linear({0, 0}, {1, 1});
        Curve ZoomCurveZ = Curve::linear({0, 0}, {1, 1});
        QVector3D ZoomDistancesPortait{0, 800, 400};
        QVector3D ZoomDistancesLandscape{0, 800, 400};
        QVector2D LookAtPositionOffset{100, 50};
        float NormalizedHardBorderBottomOffset = 0.05f;
        float NormalizedHardBorderTopOffset = 0.1f;
        float InitialTweenSpeedInSeconds = 1;
        QEasingCurve DefaultTweenMode = QEasingCurve::OutSine;
        float InitialZoom = 0.4f;
    };

    CameraZoomHandler(const Settings& settings, MessagingService& messages, Tweens& tweens, Camera& camera,
                      OrientationStateChecker& orientationStateChecker);

    /// Changes the distance by the movement of a gesture in metres; positive away from the ground.
    void ZoomBy(float value);
    void ZoomTo(float value);

    float TargetZoom() const { return _targetZoom; }
    float CurrentZoom() const { return _currentZoom; }

    /// Sets the duration of the next change; with 0 it happens at once.
    void SetTweenSpeed(float seconds) { _tweenSpeed = seconds; }
    void SetEaseMode(const QEasingCurve& ease) { _easeMode = ease; }
    float DefaultTweenSpeed() const { return _settings.InitialTweenSpeedInSeconds; }
    const QEasingCurve& DefaultEaseMode() const { return _settings.DefaultTweenMode; }

    /// While off, the zoom may stay beyond its borders.
    void SetSnapToSoftBorder(bool snap);
    void SetZoomEnabled(bool enabled) { _zoomEnabled = enabled; }

    QVector3D CalcualteCameraLocalPosition(float zoom) const;

    Event<> OnZoomChange;
    Event<> OnTargetZoomChange;

private:
    float computeNewTargetZoomFromNormalizedDelta(float delta) const;
    void doTargetZoomChange();
    void onTweenFinished();
    void onOrientationChange();
    void setZoom(float value);

    const Settings _settings;
    MessagingService& _messages;
    Tweens& _tweens;
    Camera& _camera;
    const OrientationStateChecker& _orientationStateChecker;

    float _targetZoom = _settings.InitialZoom;
    float _currentZoom = _settings.InitialZoom;
    float _tweenSpeed = _settings.InitialTweenSpeedInSeconds;
    QEasingCurve _easeMode = QEasingCurve::OutQuad;
    Tween _currentTween;
    bool _zoomEnabled = true;
    bool _snapToSoftBorder = true;
};

/// The value of a curve that is continued in a straight line beyond its ends.
float GetContinuousCurveValue(const Curve& curve, float time);

}
