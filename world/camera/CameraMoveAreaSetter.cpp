#include "world/camera/CameraMoveAreaSetter.h"

namespace Quillmere {

void CameraMoveAreaSetter::created() {
    _area.emplace(CameraRectangularMoveArea::Settings{
        .Center = _center, .DirectionVector = _direction, .Size = QVector2D(_size)});
    _camera->SetMoveArea(&*_area);
}

}
