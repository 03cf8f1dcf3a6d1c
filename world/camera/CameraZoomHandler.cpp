#include "world/camera/CameraZoomHandler.h"

#include "core/messages/MessageKeys.h"

#include <algorithm>
#include <cmath>

namespace Quillmere {

CameraZoomHandler::CameraZoomHandler(const Settings& settings, MessagingService& messages, Tweens& tweens,
                                     Camera& camera, OrientationStateChecker& orientationStateChecker)
    : _settings(settings),
      _messages(messages),
      _tweens(tweens),
      _camera(camera),
      _orientationStateChecker(orientationStateChecker) {
    orientationStateChecker.OnDeviceOrientationChange.add(this, &CameraZoomHandler::onOrientationChange);
    setZoom(_currentZoom);
}

void CameraZoomHandler::ZoomBy(float value) {
    if (value == 0) return;
    ZoomTo(computeNewTargetZoomFromNormalizedDelta(value / _settings.ZoomDistancesLandscape.length()));
}

float CameraZoomHandler::computeNewTargetZoomFromNormalizedDelta(float delta) const {
    const float target = _targetZoom + delta;
    const bool isBelow = target < 0;
    const bool isAbove = target > 1;
    const bool comesBack = (isBelow && delta > 0) || (isAbove && delta < 0);
    if ((!isBelow && !isAbove) || comesBack) return target;
    const float overshoot = isBelow ? -target : target - 1;
    const float border = isBelow ? _settings.NormalizedHardBorderBottomOffset : _settings.NormalizedHardBorderTopOffset;
    return _targetZoom + delta * std::clamp((border - overshoot) / border, 0.f, 1.f);
}

void CameraZoomHandler::ZoomTo(float value) {
    if (value == _targetZoom) return;
    _targetZoom = value;
    OnTargetZoomChange();
    if (_zoomEnabled) doTargetZoomChange();
}

void CameraZoomHandler::doTargetZoomChange() {
    _currentTween.kill();
    if (_tweenSpeed <= 0) return setZoom(_targetZoom);
    _currentTween =
        _tweens.start<float>(*this, _currentZoom, _targetZoom, _tweenSpeed, [this](float value) { setZoom(value); })
            .ease(_easeMode)
            .onEnd([this] { onTweenFinished(); });
}

void CameraZoomHandler::onTweenFinished() {
    if (_snapToSoftBorder) ZoomTo(std::clamp(_targetZoom, 0.f, 1.f));
}

void CameraZoomHandler::SetSnapToSoftBorder(bool snap) {
    if (snap == std::exchange(_snapToSoftBorder, snap)) return;
    if (snap) ZoomTo(std::clamp(_targetZoom, 0.f, 1.f));
}

void CameraZoomHandler::onOrientationChange() {
    if (_zoomEnabled) doTargetZoomChange();
}

void CameraZoomHandler::setZoom(float value) {
    _currentZoom = value;
    _camera.setLocalPosition(CalcualteCameraLocalPosition(value));
    OnZoomChange();
    _messages.Broadcast(GeneralEvents::ZoomStarted, value);
}

QVector3D CameraZoomHandler::CalcualteCameraLocalPosition(float zoom) const {
    const bool isLandscape = _orientationStateChecker.CurrentOrientation() == Orientation::Landscape;
    const QVector3D& distances = isLandscape ? _settings.ZoomDistancesLandscape : _settings.ZoomDistancesPortait;
    const QVector2D& offset = _settings.LookAtPositionOffset;
    return {0, offset.y() + distances.y() * GetContinuousCurveValue(_settings.ZoomCurveY, zoom),
            -offset.x() - distances.z() * GetContinuousCurveValue(_settings.ZoomCurveZ, zoom)};
}

float GetContinuousCurveValue(const Curve& curve, float time) {
    constexpr float probe = 0.0001f;
    if (const float first = curve.firstTime(); time < first)
        return curve(first) + (curve(first + probe) - curve(first)) * (time - first) / probe;
    if (const float last = curve.lastTime(); time > last)
        return curve(last) + (curve(last) - curve(last - probe)) * (time - last) / probe;
    return curve(time);
}

}
