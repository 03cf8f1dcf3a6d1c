#include "world/camera/CameraMoveAreaSetter.h"

namespace Quillmere {

void CameraMoveAreaSetter::created() {
    _area.emplace(CameraRectangularMoveArea::Settings{
        .Center = _center, .DirectionVector = _direction, .Size = QVector2D(_size)});
    _camera->SetMoveArea(&*_area);
}

void CameraMoveAreaSetter::started() {
    const bool isFirstVisit = _camera->TargetPosition().isNull();
    if (isFirstVisit) showStart();
}

void CameraMoveAreaSetter::showStart() {
    constexpr float seconds = 1.5f;
    if (!_start.isNull()) _camera->MoveTo(_start, seconds, QEasingCurve::InOutSine);
    if (_startZoom >= 0) _camera->ZoomTo(_startZoom, seconds, QEasingCurve::InOutSine);
}

}
