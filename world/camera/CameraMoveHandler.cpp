#include "world/camera/CameraMoveHandler.h"

#include <algorithm>

namespace Quillmere {

namespace {

bool isSame(const QVector3D& a, const QVector3D& b) { return a.distanceToPoint(b) < 0.00001f; }

}

CameraMoveHandler::CameraMoveHandler(const Settings& settings, Tweens& tweens, Camera& camera)
    : _settings(settings), _tweens(tweens), _camera(camera) {}

void CameraMoveHandler::LateTick() {
    if (!_moveArea) return;
    noteBorderCrossing();
    if (!_targetWithinBorder && _snapToSoftBorder) {
        _intendedTargetPos = _moveArea->NextBorderPosition(_intendedTargetPos);
        // The way back into the area is longer than the steps of a gesture, so it takes more time.
        _tweenSpeed = std::max(_settings.TweenSpeed, 0.25f);
    }
    setTargetPosition(_intendedTargetPos);
}

void CameraMoveHandler::noteBorderCrossing() {
    const bool inside = _moveArea->DoesAreaContainPosition(_targetPosition);
    const bool hasLeft = std::exchange(_targetWithinBorder, inside) && !inside;
    if (hasLeft && _settings.EnableBounceFromBorder && _bounceFromBorder)
        _reflectionNormals.push_back(_moveArea->GetInnerNormalOfNextBorderPosition(_intendedTargetPos));
}

void CameraMoveHandler::SetBounceFormBorder(bool bounce) {
    if (bounce != std::exchange(_bounceFromBorder, bounce)) _reflectionNormals.clear();
}

QVector3D CameraMoveHandler::bounced(QVector3D delta) const {
    for (const QVector3D& normal : _reflectionNormals)
        delta = (2 * QVector3D::dotProduct(delta, normal) * normal - delta) * _settings.BorderHitSpeedReduction;
    return delta;
}

void CameraMoveHandler::MoveBy(QVector3D delta) {
    if (delta.isNull() || _movingToTarget || !_moveArea) return;
    delta = bounced(delta);
    if (!_settings.MayMoveVerticle) delta.setX(0);
    const QVector3D next = _intendedTargetPos + delta;
    const float resistance =
        _moveArea->DoesAreaContainPosition(next) ? 0 : _moveArea->DistanceToBorder(next) / _settings.HardBorderOffset;
    _intendedTargetPos += delta * (1 - std::min(resistance, 1.f));
    _tweenSpeed = _settings.TweenSpeed;
}

void CameraMoveHandler::MoveTo(const QVector3D& position) {
    _movingToTarget = true;
    setTargetPosition(position);
    _intendedTargetPos = _targetPosition;
}

void CameraMoveHandler::CancelMoveTo() {
    if (!std::exchange(_movingToTarget, false)) return;
    _currentTween.kill();
    // The drag that interrupts the move continues from the camera's present position, not from the target.
    _intendedTargetPos = _camera.lookAtTarget();
}

void CameraMoveHandler::setTargetPosition(const QVector3D& position) {
    if (isSame(position, _targetPosition)) return;
    _targetPosition = position;
    OnTargetPositionChange();
    _currentTween.kill();
    // A listener may have sent the camera elsewhere.
    if (_tweenSpeed <= 0) return _camera.setLookAtTarget(_targetPosition);
    _currentTween = _tweens
                        .start<QVector3D>(*this, _camera.lookAtTarget(), _targetPosition, _tweenSpeed,
                                          [this](const QVector3D& place) { _camera.setLookAtTarget(place); })
                        .ease(_easeMode)
                        .onEnd([this] { _movingToTarget = false; });
}

}
